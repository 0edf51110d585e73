namespace EmberAndOath.Client;

/// <summary>The player's message to the support, or a reply.</summary>
public sealed class SupportItem : MessageRow, IPoolObject<UserFeedback>
{
    private readonly Seal supportAvatar = new()
    {
        Kind = SealKind.CONFIRM, Symbol = "Help", Radius = 66, Touchable = false, Place = Place.At(Spot.CENTRE),
    };

    public SupportItem()
    {
        IsMarkedBelow = true;   // the marked row is the last reply that the player has seen
        balloon.Interactable = false;
        portrait.AddChild(supportAvatar);
    }

    public UserFeedback UserFeedback { get; private set; } = null!;

    public void Initialize(UserFeedback feedback)
    {
        UserFeedback = feedback;
        AccountInfo account = InformationController.Instance.UserInfo.accountInfo;
        supportAvatar.Active = feedback.reply;
        avatarView.Active = !feedback.reply;
        avatarView.Show(account);
        nameLabel.Written = feedback.reply ? Localization.LocalizeKey(LocKey.SUPPORT_ALIAS) : account.alias.Value;
        Show(feedback.text, feedback.creationDate, isOwn: !feedback.reply);
    }
}
