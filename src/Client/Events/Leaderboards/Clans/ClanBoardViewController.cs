/*
 * Loads the clan leaderboards and opens a clan's details when its row is clicked. The click
 * travels from the row's OnViewClan signal to ViewClan.
 */
namespace EmberAndOath.Client;

public abstract class ClanBoardViewController<TView>(Func<TView, ViewFrame> layout) : BoardViewController<TView, ClanLeaderboardInfo>(layout)
    where TView : ClanBoardView, new()
{
    public void ViewClan(string clanId) => ClanService.GetClan(clanId, (result, clanInfo) =>
    {
        if (!IsOpen() || IsPresentingModal())
            return;   // there is no spinner, so the player may have opened something else

        if (result == ClanServiceResult.SUCCESS)
            Screens.Get<BasicClanInfoViewController>().ShowClan(clanInfo!, this);
        else
            AlertViewController.Instance.Tell(result.GetLocKey());
    });

    protected override void Connect()
    {
        base.Connect();
        // Subscribes once for each row as the list makes it. The base call is needed for the
        // season selector.
        view.entries.OnNewItem += row => row.OnViewClan += ViewClan;
    }

    /// <summary>
    /// The same clan id serves every season. Null, without a clan, keeps the base class from
    /// requesting a rank.
    /// </summary>
    protected override string? EntryIdIn(int season) => User.userClan.clanId.Value;

    protected override void GetRange(string board, Action<LeaderboardServiceResult, ClanLeaderboardInfo?> callback) =>
        LeaderboardService.GetClanRange(board, BoardView.DATA_PAGE_SIZE, 0, callback, view.SceneObject);
}
