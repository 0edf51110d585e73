namespace EmberAndOath.Client;

/// <summary>Shows on a tab how many things in the shop are new.</summary>
public sealed class ShopBadge(PageTab tab) : NewsBadge(Screens.Get<ShopViewController>().Alerts, count => tab.Count = count);
