/*
 * Shows the clans' points leaderboard, which has no seasons, so BoardOf ignores the season it is
 * given.
 */
namespace EmberAndOath.Client;

public sealed class ClanPointsLeaderboardViewController()
    : ClanBoardViewController<ClanPointsLeaderboardView>(view => BoardLayout.AllTime(view, LocKey.CLANS))
{
    protected override string BoardOf(int season) => LeaderboardService.GetClanPointsLeaderboardName();
}

public sealed class ClanPointsLeaderboardView : ClanBoardView;
