namespace EmberAndOath.Client;

/// <summary>Shows on a tab how much is new in the shop.</summary>
public sealed class ShopBadge(PageTab tab) : NewsBadge(Screens.Get<ShopViewController>().Alerts, count => tab.Count = count);
