/*
 * Drives the leaderboard screen against the test server and checks what it fetches, what it shows
 * and when it asks again. Most tests go through Open, which presents the screen if it is closed,
 * switches to a tab and waits until the list and the own rank have loaded. Requests are counted by
 * path, and a path can be made to refuse.
 */
namespace EmberAndOath.Client.Tests;

public class LeaderboardTests : MenuTest
{
    private const string RANGE = "/api/v2/leaderboards/getUserRange", RANK = "/api/v2/leaderboards/getRank";

    private static LeaderboardViewController Boards => Screens.Get<LeaderboardViewController>();

    [Fact]
    public void Seasons_that_are_passed_over_are_not_fetched_and_a_fetched_one_is_kept_until_the_next_opening()
    {
        Arrive();
        UserSeasonLeaderboardView view = Open(LeaderboardTab.USER_SEASON, Boards.userSeason);
        int ranks = Server.CountOf(RANK);
        // Six clicks with no wait between them. The range is then asked for twice in all, once by
        // Open and once for the season where the clicks end, and the rank not once more.
        for (int back = 0; back < 6; back++)
            view.seasons!.ButtonClick_PrevSeason();
        Assert.Equal(OwnRank.UNKNOWN, view.ownRank.positionLabel.Text);   // the veteran didn't play then
        AwaitLoaded(view);
        Assert.Equal((2, ranks), (Server.CountOf(RANGE), Server.CountOf(RANK)));

        for (int on = 0; on < 9; on++)
            view.seasons!.ButtonClick_NextSeason();
        // Checked without a wait, so the entries must still be there from the first fetch.
        Assert.NotEmpty(view.entries.Items);

        Ask<bool>(done => Boards.Close(() => done(true)));
        Open(LeaderboardTab.USER_SEASON, Boards.userSeason);
        // The two from before and one for the new opening: the nine clicks forward fetched
        // nothing.
        Assert.Equal(3, Server.CountOf(RANGE));
    }

    [Theory]
    [InlineData(4, "Up", "4")]
    [InlineData(-2, "Down", "2")]
    [InlineData(0, null, "")]
    public void The_own_rank_shows_how_far_it_has_moved(int gained, string? arrow, string change)
    {
        Arrive();
        string id = $"{Me.accountInfo.userId}";
        long rank = Ask<long>(done => LeaderboardService.GetRank("user:points", id, (_, position, _) => done(position)));
        // The change is the stored position less the present one: with 4 gained, the base lies
        // four places further down, so the arrow points up. Ranks count from zero, hence the
        // label's rank + 1.
        PersistentData.SetLong($"{Variables.LEADERBOARD_BASE_POSITION}user:points_{id}", rank + gained);

        OwnRank own = Open(LeaderboardTab.USER_POINTS, Boards.userPoints).ownRank;
        Assert.Equal(($"{rank + 1}", arrow, change), (own.positionLabel.Text, own.arrow.Symbol, own.changeLabel.Text));
    }

    [Theory]
    [InlineData(LeaderboardServiceResult.RANK_NOT_FOUND, false)]
    [InlineData(LeaderboardServiceResult.UNKNOWN_ERROR, true)]
    public void Only_a_rank_that_failed_is_asked_for_again(LeaderboardServiceResult result, bool isAskedAgain)
    {
        Arrive();
        // Loaded before the refusal is set, so that the refusal meets the points tab.
        Open(LeaderboardTab.USER_SEASON, Boards.userSeason);
        Server.Refuse(RANK, result);
        Assert.Equal(OwnRank.UNKNOWN, Open(LeaderboardTab.USER_POINTS, Boards.userPoints).ownRank.positionLabel.Text);

        Open(LeaderboardTab.USER_SEASON, Boards.userSeason);
        Assert.Equal(isAskedAgain, Open(LeaderboardTab.USER_POINTS, Boards.userPoints).ownRank.positionLabel.Text != OwnRank.UNKNOWN);
    }

    [Fact]
    public void A_list_that_could_not_be_loaded_comes_by_itself_with_the_next_connection()
    {
        Arrive();
        Server.Refuse(RANGE, LeaderboardServiceResult.UNKNOWN_ERROR);
        Menu.Present(Boards);
        // The failure must be on the screen before the link is cut, or the first request might
        // still be under way.
        WaitUntil(() => Eyes.Shows(Localization.Say(LocKey.RETRY)));

        Server.CutLink(Accounts.VETERAN);

        AwaitLoaded(Boards.userSeason.view);
        Assert.NotEmpty(Boards.userSeason.view.entries.Items);
    }

    [Fact]
    public void A_newer_player_without_a_clan_has_no_level_board_and_no_clan_rank()
    {
        Arrive(Accounts.RECRUIT);
        ClanPointsLeaderboardView view = Open(LeaderboardTab.CLAN_POINTS, Boards.clanPoints);
        Assert.False(Boards.view.tabs.Tabs[(int)LeaderboardTab.USER_LEVEL].Active);
        Assert.Equal(OwnRank.UNKNOWN, view.ownRank.positionLabel.Text);

        view.entries.Items[0].ButtonClick_ViewClan();
        Assert.Equal(view.entries.Items[0].nameLabel.Text, WaitFor<BasicClanInfoViewController>().ClanInfo.clan.name);
    }

    private TView Open<TView>(LeaderboardTab tab, UIViewController<TView> page) where TView : BoardView, new()
    {
        if (!Boards.IsOpen())
            Menu.Present(Boards);
        Boards.tabBarController.Open((int)tab);
        WaitUntil(page.IsOpen);
        AwaitLoaded(page.view);
        return page.view;
    }

    /// <summary>
    /// The list and the own rank are separate requests and may finish in either order, so both
    /// spinners have to be gone.
    /// </summary>
    private void AwaitLoaded(BoardView view) => WaitUntil(() => !view.List.spinner.Active && !view.ownRank.positionSpinner.Active);
}
