/*
 * Puts a ProfileBadge on the portrait of the home view when the area joins a menu.
 */
namespace EmberAndOath.Client;

public sealed class ProfileMenuArea : MenuArea
{
    public override void Join(MenuViewController menu) => ProfileBadge.PutOn(menu.Home.view.mainBoxView.Portrait);
}
