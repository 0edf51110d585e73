namespace EmberAndOath.Client;

public sealed class ProfileMenuArea : MenuArea
{
    public override void Join(MenuViewController menu)
    {
        ProfileViewController profile = Screens.Get<ProfileViewController>();
        menu.screens.Profile = (user, parent) => profile.Close(() => profile.Show(user, parent));
        ProfileBadge.PutOn(menu.Home.view.mainBoxView.Portrait);
    }
}
