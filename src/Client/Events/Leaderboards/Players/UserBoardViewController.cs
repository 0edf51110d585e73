/*
 * Asks the leaderboard service for one range of a board named by BoardOf in a derived class, and
 * identifies the player's own entry by his user id.
 */
namespace EmberAndOath.Client;

public abstract class UserBoardViewController<TView>(Func<TView, ViewFrame> layout) : BoardViewController<TView, UserLeaderboardInfo>(layout)
    where TView : UserBoardView, new()
{
    protected override string? EntryIdIn(int season) => $"{User.accountInfo.userId}";

    protected override void GetRange(string board, Action<LeaderboardServiceResult, UserLeaderboardInfo?> callback) =>
        LeaderboardService.GetUserRange(board, BoardView.DATA_PAGE_SIZE, 0, callback, view.SceneObject);
}
