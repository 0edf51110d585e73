/*
 * Row of an open request for friendship, with buttons that fit its direction. UpdateUI offers
 * cancel for a request that the player has sent, and otherwise yes and no.
 */
namespace EmberAndOath.Client;

public sealed class PendingFriendItem : FriendRow
{
    public readonly YesNo answers = new();
    public readonly EmberButton cancelButton = new() { Text = Localization.Say(LocKey.CANCEL), Kind = ButtonKind.IRON, Width = 400 };

    public PendingFriendItem() : base(buttonRoom: 620)
    {
        buttons.AddChild(answers);
        buttons.AddChild(cancelButton);
        AddMenu();
        answers.yesButton.onClick += ButtonClick_Accept;
        answers.noButton.onClick += ButtonClick_Reject;
        cancelButton.onClick += ButtonClick_Cancel;
    }

    public override void UpdateUI()
    {
        base.UpdateUI();
        ShowFriendship();
        // Without a friendship the left side is null and the comparison false, so the answers are
        // shown.
        cancelButton.Active = Friendship?.inviterUserId == InformationController.LocalUserId;
        answers.Active = !cancelButton.Active;
    }

    public void ButtonClick_Accept() => Relations.AddFriend(this, UserId);

    public void ButtonClick_Reject() => Relations.RemoveFriend(this, UserId);

    /// <summary>
    /// The same call as for a rejection, since both end the friendship's entry.
    /// </summary>
    public void ButtonClick_Cancel() => Relations.RemoveFriend(this, UserId);
}
