/*
 * Shows the clans' leaderboard of one season, with a board name that depends on the selected
 * season.
 */
namespace EmberAndOath.Client;

public sealed class ClanSeasonLeaderboardViewController()
    : ClanBoardViewController<ClanSeasonLeaderboardView>(view => BoardLayout.Seasonal(view))
{
    protected override string BoardOf(int season) => LeaderboardService.GetClanSeasonLeaderboardName(season);
}

public sealed class ClanSeasonLeaderboardView : ClanBoardView;
