namespace EmberAndOath.Client;

/// <summary>Shows on a tab how many things in the shop are new.</summary>
public sealed class ShopBadge(PageTab tab) : NewsBadge(shopViewController.Alerts, count => tab.Count = count)
{
    private static ShopViewController shopViewController => Screens.Get<ShopViewController>();
}
