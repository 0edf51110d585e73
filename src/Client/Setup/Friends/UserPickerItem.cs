/*
 * Binds one found player to a row that a pooled list can fill again. Initialize replaces the
 * stored player, and a click on the row or its button raises OnSelectUser with the player stored
 * then.
 */
namespace EmberAndOath.Client;

public sealed class UserPickerItem : PickerRow, IPoolObject<UserInfo>
{
    public Signal<UserInfo> OnSelectUser = new();

    private UserInfo userInfo = null!;

    public UserPickerItem()
    {
        Cells = [avatarView, usernameLabel, selectButton];
        selectButton.onClick += ButtonClick_Select;
        onClick += ButtonClick_Select;
    }

    public void Initialize(UserInfo user)
    {
        userInfo = user;
        Show(user.accountInfo);
    }

    public void ButtonClick_Select() => OnSelectUser.Invoke(userInfo);
}
