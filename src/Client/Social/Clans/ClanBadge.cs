namespace EmberAndOath.Client;

/// <summary>Shows on a tab how many invitations to clans are new.</summary>
public sealed class ClanBadge(PageTab tab) : NewsBadge(Screens.Get<ClanViewController>().Alerts, count => tab.Count = count);
