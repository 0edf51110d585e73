namespace EmberAndOath.Client;

public sealed class BlockedUserItem : FriendRow
{
    public readonly EmberButton unblockButton = new()
    {
        Text = Localization.Say(LocKey.USER_TOOLTIP_UNBLOCK), Kind = ButtonKind.IRON, Width = 520,
    };

    public BlockedUserItem() : base(buttonRoom: 600) => buttons.AddChild(unblockButton).onClick += ButtonClick_Unblock;

    public void ButtonClick_Unblock() => Unblock(UserId);

    private void Unblock(long userId) => ServerCall.Start(this, call => PolicyService.UnblockUser(userId, result =>
    {
        if (!call.Succeeded(result))
            return;

        InformationController.Instance.UserInfo.policyInfo.blockedUserIds.Remove(userId);
        OnChanged.Invoke();
    }));
}
