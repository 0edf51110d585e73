namespace EmberAndOath.Client;

/// <summary>Shows on a tab how many invitations to clans are new.</summary>
public sealed class ClanBadge(PageTab tab) : NewsBadge(clanViewController.Alerts, count => tab.Count = count)
{
    private static ClanViewController clanViewController => Screens.Get<ClanViewController>();
}
