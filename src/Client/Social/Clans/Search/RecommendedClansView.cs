/*
 * Shows recommended clans in the rows of the base view, with a title and a refresh button.
 * ShowEntries converts each recommendation with AsClan and hands the result to the inherited
 * overload.
 */
namespace EmberAndOath.Client;

public sealed class RecommendedClansView : SimpleClanListView
{
    public readonly EmberButton refreshButton = ClanLayout.RefreshButton();

    public static Page Build(RecommendedClansView view) =>
        view.BuildPage(LocKey.CLAN_NONE_FOUND, ClanLayout.Title(LocKey.RECOMMENDED_CLANS), view.refreshButton);

    /// <summary>Recommendations contain everything that the row of a clan shows, so they use the same rows.</summary>
    public void ShowEntries(IEnumerable<RecommendedClan> clans, Dictionary<string, ClanRequestType> requests) =>
        ShowEntries(clans.Select(AsClan), requests);

    /// <summary>
    /// Fields that aren't set here keep their defaults, so a row that is to show another one needs
    /// it copied here too.
    /// </summary>
    private static Clan AsClan(RecommendedClan clan) => new()
    {
        id = clan.clanId, name = clan.name, shieldAvatarType = clan.shieldAvatarType, shieldColor = clan.shieldColor,
        language = clan.language, joinType = clan.joinType, requiredPoints = clan.requiredPoints,
        memberCount = clan.memberCount, points = clan.points,
    };
}
