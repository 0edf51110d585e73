namespace EmberAndOath.Client;

/// <summary>Keeps the count on a tab at one of the shop's <see cref="ShopViewController.Alerts"/>.</summary>
public sealed class ShopBadge(PageTab tab, string alertKey, ShopViewController shopViewController) : Component
{
    public static void Attach(PageTab tab, string alertKey) =>
        tab.SceneObject.Add(new ShopBadge(tab, alertKey, Screens.Get<ShopViewController>()));

    public void OnAlertsChanged() => tab.Count = shopViewController.Alerts.GetValueOrDefault(alertKey);

    protected override void OnEnable()
    {
        WhileEnabled.Listen(shopViewController.OnAlertsChanged, OnAlertsChanged);
        OnAlertsChanged();
    }
}
