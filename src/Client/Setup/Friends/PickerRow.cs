/*
 * Holds the avatar, name and button that a picker row needs, and fills the first two from an
 * account. A subclass arranges them in cells and connects the button.
 */
namespace EmberAndOath.Client;

/// <summary>A row with a player, and a button to choose him.</summary>
public abstract class PickerRow : ListRow
{
    protected readonly AvatarHexagon avatarView = new() { Size = 136 };
    protected readonly Caption usernameLabel = new() { Format = TextStyle.PANEL_TITLE, Width = 0, Grow = 1 };
    protected readonly EmberButton selectButton = new() { Text = Localization.Say(LocKey.SELECT), Kind = ButtonKind.IRON, Width = 420 };

    protected PickerRow() => Height = 170;

    protected void Show(AccountInfo account)
    {
        avatarView.Show(account);
        usernameLabel.Written = account.alias.Value;
    }
}
