namespace EmberAndOath.Client;

/// <summary>Keeps the count on a tab in step with one of the clan page's alerts.</summary>
public sealed class ClanBadge : Component
{
    public required string alertKey;
    public required PageTab tab;

    protected override void OnEnable()
    {
        ClanViewController clanViewController = Screens.Get<ClanViewController>();
        WhileEnabled.Listen(clanViewController.OnAlertsChanged, Refresh);
        Refresh();

        void Refresh() => tab.Count = clanViewController.Alerts.GetValueOrDefault(alertKey);
    }
}
