/*
 * Row of a blocked player, with a button that lifts the block through Relations instead of a menu.
 */
namespace EmberAndOath.Client;

public sealed class BlockedUserItem : FriendRow
{
    public readonly EmberButton unblockButton = new()
    {
        Text = Localization.Say(LocKey.USER_TOOLTIP_UNBLOCK), Kind = ButtonKind.IRON, Width = 520,
    };

    public BlockedUserItem() : base(buttonRoom: 600) => buttons.AddChild(unblockButton).onClick += ButtonClick_Unblock;

    public void ButtonClick_Unblock() => Relations.Unblock(this, UserId);
}
