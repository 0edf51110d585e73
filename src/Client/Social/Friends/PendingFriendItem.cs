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
        cancelButton.Active = Friendship?.inviterUserId == InformationController.LocalUserId;
        answers.Active = !cancelButton.Active;
    }

    public void ButtonClick_Accept() => Accept(UserId);

    public void ButtonClick_Reject() => Remove(UserId);

    public void ButtonClick_Cancel() => Remove(UserId);

    private void Accept(long userId) => ServerCall.Start(this, call => SocialService.AddFriend(userId, (result, accepted, friendship, presence) =>
    {
        if (!call.Succeeded(result))
            return;

        InformationController.Instance.SetUserFriendship(userId, friendship);
        if (accepted)
            InformationController.Instance.SetUserPresence(userId, presence);
        OnChanged.Invoke();
    }));

    private void Remove(long userId) => ServerCall.Start(this, call => SocialService.RemoveFriend(userId, result =>
    {
        if (!call.Succeeded(result))
            return;

        InformationController.Instance.UserInfo.userFriendships.Remove(userId);
        OnChanged.Invoke();
    }));
}
