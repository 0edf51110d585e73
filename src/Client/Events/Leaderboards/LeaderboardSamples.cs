/*
 * Opens the leaderboard screens on a test stage and fills them with recorded or made-up data. Most
 * samples go through Open, which presents the modal, picks a tab and waits for the requests to
 * fail. Only then do they call the view's Show methods, as a late failure would replace their data
 * with an error.
 */
using System.Numerics;

namespace EmberAndOath.Client;

internal static class LeaderboardSamples
{
    /// <summary>
    /// Position 26 is counted from 0, so the own rank reads 27, with 4 places gained.
    /// </summary>
    [Sample]
    public static void Season(TestStage stage) => ShowSeason(stage, Players(), position: 26, change: 4);

    /// <summary>A full leaderboard with the longest names that scrolls without end, to measure its frames.</summary>
    [Sample]
    public static void Long(TestStage stage) =>
        KeepScrolling(ShowSeason(stage, Players(EventSamples.LONG_NAME), position: 123_455, change: -1234).List);

    /// <summary>
    /// ShowSeason writes a position as well, so ShowNoPosition has to follow it.
    /// </summary>
    [Sample]
    public static void Empty(TestStage stage) => ShowSeason(stage, new(), 0, 0).ownRank.ShowNoPosition();

    [Sample]
    public static void Levels(TestStage stage)
    {
        UserLevelLeaderboardView view = Open(stage, LeaderboardTab.USER_LEVEL, boards => boards.userLevel).view;
        UserLeaderboardInfo board = Players();
        board.entries.ForEach(entry => entry.score /= 100);
        view.ShowEntries(board);
        view.ownRank.ShowPosition(7, 31);
    }

    [Sample]
    public static void Clans(TestStage stage)
    {
        ClanPointsLeaderboardView view = Open(stage, LeaderboardTab.CLAN_POINTS, boards => boards.clanPoints).view;
        var board = Recording.Read<ClanLeaderboardInfo>("bestClans");
        // Rows and marks take their rank from entry.position, so it is numbered in the order of
        // the recording: 0, 1, 2 and so on.
        foreach ((int position, ClanLeaderboardEntry entry) in board.entries.Index())
            entry.position = position;
        view.ShowEntries(board);
        view.ownRank.ShowPosition(0, 123_456, change: 1);
    }

    /// <summary>
    /// Pairs neighbouring players into teams of two, with scores of 400, 393, 386 and so on. It
    /// needs an even number of recorded players, because the second of each pair is always read.
    /// </summary>
    [Sample]
    public static void Teams(TestStage stage)
    {
        MenuViewController menu = stage.OpenMenu();
        GameEventLeaderboardViewController modal = Screens.Get<GameEventLeaderboardViewController>();
        modal.Show(InformationController.Instance.GameData.gameEventsMap[GameEventType.TOURNAMENT_2V2], 16, 1, 0, menu);
        AwaitFailures(stage, modal.view);
        modal.view.ShowEntries(new()
        {
            entries =
            [
                .. Players().entries.Chunk(2).Select((pair, place) =>
                    new UserLeaderboardEntry { position = place, users = [pair[0].users[0], pair[1].users[0]], score = 400 - 7 * place }),
            ],
        });
    }

    [Sample]
    public static void SeasonInfo(TestStage stage) => stage.OpenMenu().Present<SeasonInfoViewController>();

    /// <summary>
    /// Gives three amounts for the five steps of SeasonInfoView. The list is replaced in the shared
    /// game data before the view is presented.
    /// </summary>
    [Sample]
    public static void SeasonInfoOfFewLargeRewards(TestStage stage)
    {
        MenuViewController menu = stage.OpenMenu();
        InformationController.Instance.GameData.seasonHardCurrencyRewardList = [10000, 5000, 2500];
        menu.Present<SeasonInfoViewController>();
    }

    /// <summary>
    /// Reads the recording anew, so a sample may change the entries. A given alias replaces every
    /// name; otherwise only runs of five W are shortened to one.
    /// </summary>
    public static UserLeaderboardInfo Players(string? alias = null)
    {
        var board = Recording.Read<UserLeaderboardInfo>("bestPlayers");
        foreach ((int position, UserLeaderboardEntry entry) in board.entries.Index())
        {
            entry.position = position;
            entry.users[0].alias = alias ?? entry.users[0].alias.Replace("WWWWW", "W");
        }

        return board;
    }

    /// <summary>Scrolls down and up again without end.</summary>
    public static void KeepScrolling(ScrollList list) => list.StartRoutine(Routines.Every(0, () =>
        list.scrollView.Velocity = new Vector2(0, GameTime.Now % 10 < 5 ? 1500 : -1500)));

    /// <summary>Waits until the requests for leaderboards have failed, as there is no server. Then a sample can show its own data.</summary>
    public static void AwaitFailures(TestStage stage, View view)
    {
        stage.StepSeconds(0.5);
        // The own rank's spinner burns from the start of a load, so this also covers the second
        // that a seasonal board waits before its requests.
        stage.StepUntil(() => view.SceneObject.GetAllBelow<BusyFlames>().Count == 0, seconds: 600);
    }

    private static T Open<T>(TestStage stage, LeaderboardTab tab, Func<LeaderboardViewController, T> page)
    {
        stage.OpenMenu().Present<LeaderboardViewController>();
        LeaderboardViewController boards = Screens.Get<LeaderboardViewController>();
        // Opens the tabs again with the full list, because the controller leaves out the level tab
        // for some accounts.
        boards.tabBarController.Open(Enum.GetValues<LeaderboardTab>(), tab);
        AwaitFailures(stage, boards.view);
        return page(boards);
    }

    /// <summary>
    /// Returns the view, so that a sample can scroll its list or replace the own rank.
    /// </summary>
    private static UserSeasonLeaderboardView ShowSeason(TestStage stage, UserLeaderboardInfo board, long position, long change)
    {
        UserSeasonLeaderboardView view = Open(stage, LeaderboardTab.USER_SEASON, boards => boards.userSeason).view;
        view.ShowEntries(board);
        view.ownRank.ShowPosition(position, 1240, change);
        return view;
    }
}
