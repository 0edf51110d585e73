namespace EmberAndOath.Client;

/// <summary>Lets a menu that is open follow a link at once.</summary>
public sealed class MenuLinks : MenuArea
{
    public override void Join(MenuViewController menu)
    {
        menu.WhileAlive.Listen(FirebaseDynamicLinks.OnViewReplayLink, menu.OnViewReplayLink);
        menu.WhileAlive.Listen(FirebaseDynamicLinks.OnViewUserLink, menu.OnViewUserLink);
    }
}
