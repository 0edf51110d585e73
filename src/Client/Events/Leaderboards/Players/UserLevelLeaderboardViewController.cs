/*
 * Binds the level view to the level board; BoardOf ignores the season.
 */
namespace EmberAndOath.Client;

public sealed class UserLevelLeaderboardViewController() : UserBoardViewController<UserLevelLeaderboardView>(UserLevelLeaderboardView.Build)
{
    protected override string BoardOf(int season) => LeaderboardService.GetUserLevelLeaderboardName();
}
