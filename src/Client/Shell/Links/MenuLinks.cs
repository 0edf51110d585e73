namespace EmberAndOath.Client;

/// <summary>Lets the menu follow a link that arrives while it is open.</summary>
public sealed class MenuLinks : MenuArea
{
    public override void Join(MenuViewController menu)
    {
        menu.WhileAlive.Listen(FirebaseDynamicLinks.OnViewReplayLink, menu.OnViewReplayLink);
        menu.WhileAlive.Listen(FirebaseDynamicLinks.OnViewUserLink, menu.OnViewUserLink);
    }
}
