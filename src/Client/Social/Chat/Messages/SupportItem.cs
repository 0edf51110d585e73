namespace EmberAndOath.Client;

/// <summary>What the player wrote to support, or its reply.</summary>
public sealed class SupportItem : MessageRow, IPoolObject<UserFeedback>
{
    private readonly Seal supportAvatar = new()
    {
        Kind = SealKind.CONFIRM, Symbol = "Help", Radius = 66, Touchable = false, Place = Place.At(Spot.CENTRE),
    };

    public SupportItem()
    {
        IsMarkedBelow = true;   // it is the last reply that was seen which carries the mark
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
