/*
 * Binds an all-time page to the board of user points, whatever the season.
 */
namespace EmberAndOath.Client;

public sealed class UserPointsLeaderboardViewController()
    : UserBoardViewController<UserPointsLeaderboardView>(view => BoardLayout.AllTime(view, LocKey.LEADERBOARD_HEADER_TOP_PLAYERS))
{
    protected override string BoardOf(int season) => LeaderboardService.GetUserPointsLeaderboardName();
}

/// <summary>
/// Needed although empty: the controller creates its view, and UserBoardView is abstract.
/// </summary>
public sealed class UserPointsLeaderboardView : UserBoardView;
