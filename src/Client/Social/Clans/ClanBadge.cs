namespace EmberAndOath.Client;

/// <summary>Shows on a tab how many invitations to clans are new, once the player can follow them.</summary>
public sealed class ClanBadge(PageTab tab)
    : NewsBadge(clanViewController.Alerts, count => tab.Count = InformationController.Instance.UserInfo.CanAccessClans() ? count : 0)
{
    private static ClanViewController clanViewController => Screens.Get<ClanViewController>();
}
