/*
 * Sets up the states of the profile on a TestStage: stats, awards, match history and past seasons.
 * Except for OfAnother, the samples go through Open, which opens the menu, then the profile, then
 * a tab, and waits until the requests have ended. The samples for stats, history and seasons then
 * push made-up answers straight into the views, while those for awards change the user's record
 * through the arrange callback. Match builds the games for the history.
 */
using Newtonsoft.Json.Linq;

namespace EmberAndOath.Client;

internal static class ProfileSamples
{
    private const string LONGEST_NAME = "WWWWWWWWWWWWWWW";

    private static UserInfo Me => InformationController.Instance.UserInfo;

    [Sample]
    public static void Own(TestStage stage)
    {
        ProfileStatsView view = Open(stage, ProfileTab.STATS).profileStatsViewController.view;
        ShowAnswers(view, "Order of the Ember", 3417);
        view.statsView.ButtonClick_ToggleAdvancedStats();
    }

    [Sample]
    public static void OfAnother(TestStage stage)
    {
        MenuViewController menu = stage.OpenMenu("recruit");
        // The record is made through JSON, so the anonymous object names just the fields that
        // matter here. The id must differ from the signed-in player's, or
        // ProfileViewController.Show would open his own record instead. The legacy wins make the
        // block with the former results appear.
        UserInfo other = SharedJson.Read<UserInfo>(SharedJson.Write(new
        {
            accountInfo = new { userId = 77, alias = LONGEST_NAME, avatarType = AvatarType.WOLF, colorType = "RED", secondaryColorType = "GREEN" },
            statsInfo = new { league = 11, points = 99_999, battlePositions = new[] { 999_999, 888_888 }, legacyWins = 12_345 },
        }));
        Screens.Get<ProfileViewController>().Show(other, menu);
        WaitForRefusals(stage);
        ShowAnswers(Screens.Get<ProfileViewController>().profileStatsViewController.view, LONGEST_NAME, 9_999_998);
    }

    [Sample]
    public static void Awards(TestStage stage) => Open(stage, ProfileTab.AWARDS, user =>
    {
        AwardType[] types =
        [
            AwardType.SEASON, AwardType.TOURNAMENT, AwardType.ELIMINATION_2V2_PRO, AwardType.MAX_CARDS_DRAFT, AwardType.ELIMINATION_1V1,
            AwardType.TOURNAMENT_2V2, AwardType.ELIMINATION_3V3_BEGINNER, AwardType.UNSUPPORTED, AwardType.MAX_CARDS,
        ];
        // The identifiers differ, so each award gets its own key in the profile's alerts. The
        // dates go back 9 days per award, and the integer formula gives the positions 0, 1, 2, 5,
        // 8, 13, 18, 25 and 32: for index 5 it is 25 / 2 + 1 = 13.
        user.userAwards = [.. types.Select((type, index) => new UserAward
        {
            userId = user.accountInfo.userId, awardType = type, identifier = $"{index}", creationDate = ServerClock.Now - 9 * index * ServerClock.DAY,
            metadata = JObject.Parse(
                $$"""{ season: 11, serie: 120, position: {{index * index / 2 + index % 2}}, group: 8, minLeague: 2, maxLeague: 10 }"""),
        })];
        // Leaves the first award unseen, so the sample shows new and seen awards side by side.
        SeenAwards.Add(user.userAwards.Skip(1));
    });

    [Sample]
    public static void NoAwards(TestStage stage) => Open(stage, ProfileTab.AWARDS, user => user.userAwards.Clear());

    /// <summary>
    /// The games are passed as a function because Match reads the user and the game data, which
    /// have to wait until Open has run. In the second game, seats 0 and 2 form team 0 with position
    /// 1, and seats 1 and 3 form team 1 with position 0.
    /// </summary>
    [Sample]
    public static void History(TestStage stage) => ShowHistory(stage, () =>
    [
        Match(1, MapType.CLASSIC_WORLD, teams: 0, 0, 2, 1, 3), Match(26, MapType.EUROPEAN_THEATER, teams: 2, 1, 0, 1, 0),
        Match(50, MapType.VERSUS, teams: 0, 0, 1),
    ]);

    [Sample]
    public static void HistoryOfCrowds(TestStage stage) => ShowHistory(stage, () =>
    {
        MatchHistoryMatch crowd = Match(9000, MapType.BATTLE_OF_THE_BULGE, teams: 3, 0, 0, 0, 0, 0, 0);
        Array.ForEach(crowd.gameSettings.slotInfos, slot => slot.alias = slot.clanName = LONGEST_NAME);
        return [crowd, Match(9001, MapType.STALINGRAD, 0, 1, 0)];
    });

    /// <summary>
    /// The view starts with the last entry, so season 3 appears first, titled with the number 4,
    /// and the arrow leads back to the blank season.
    /// </summary>
    [Sample]
    public static void PastSeasons(TestStage stage) => Open(stage, ProfileTab.LEGACY_SEASONS).legacySeasonsViewController.view.ShowEntries(
        [new(), new() { season = 3, league = 5, points = 2140, wins = 48, losses = 31, longestWinStreak = 7 }]);

    /// <param name="positions">The final position of each seat. The first seat is the player's.</param>
    internal static MatchHistoryMatch Match(int hoursAgo, MapType map, int teams, params int[] positions)
    {
        // Six names allow for six seats at most. A seventh position would run past the end of the
        // array.
        string[] names = [Me.accountInfo.alias.Value!, "Yuna", "Hasan", "Mirova", "Kenji", "Sable"];
        CardType[] cards = [.. InformationController.Instance.GameData.cardStatsMap.Keys];
        // The ids count up from the player's own, so they are unique, as the dictionary of
        // positions below needs. Without teams each seat is its own team; with teams: 3, six seats
        // get the teams 0, 1, 2, 0, 1, 2. Seats 2 and 5 have no clan name. Each seat takes up to 8
        // cards, starting 3 further on than the seat before.
        SlotInfo[] slots = [.. positions.Select((_, seat) => new SlotInfo
        {
            slotState = SlotState.HUMAN, userId = Me.accountInfo.userId + seat, alias = names[seat], clanName = seat % 3 == 2 ? "" : "Night Lanterns",
            teamId = teams > 0 ? seat % teams : seat, colorType = ColorType.RED + seat, avatarType = AvatarType.AVATAR_3 + 3 * seat,
            country = Country.IT + 9 * seat, league = 3 + seat, cards = [.. cards.Skip(3 * seat).Take(8)], cardLevels = [4, 3, 6, 2, 5],
        })];
        return new MatchHistoryMatch
        {
            matchId = 48_000 + hoursAgo, creationDate = ServerClock.Now - hoursAgo * ServerClock.HOUR,
            gameSettings = new GameSettings { mapType = map, teamGame = teams > 0, slotInfos = slots },
            positions = slots.Index().ToDictionary(seat => seat.Item.userId, seat => positions[seat.Index]),
        };
    }

    private static void ShowAnswers(ProfileStatsView view, string clan, long position)
    {
        view.ShowClan(clan);
        view.statsView.ShowPosition(position);
        view.seasonStatsView.ShowPosition(26);
    }

    private static void ShowHistory(TestStage stage, Func<MatchHistoryMatch[]> matches) =>
        Open(stage, ProfileTab.MATCH_HISTORY).matchHistoryViewController.view.ShowEntries(Me.accountInfo.userId, matches());

    private static ProfileViewController Open(TestStage stage, ProfileTab tab, Action<UserInfo>? arrange = null)
    {
        stage.OpenMenu(arrange: arrange).Home.ShowProfile();
        ProfileViewController profile = Screens.Get<ProfileViewController>();
        // The tab is opened before the wait, because opening a tab is what starts its requests.
        profile.tabBarController.Open((int)tab);
        WaitForRefusals(stage);
        return profile;
    }

    // Without a server, every request fails. A sample shows its own answers afterwards, or the failures would replace them.
    private static void WaitForRefusals(TestStage stage)
    {
        // The fixed step comes first, so that the search for BusyFlames doesn't end the wait
        // before the requests have got going.
        stage.StepSeconds(0.5);
        stage.StepUntil(() => !Eyes.All<BusyFlames>().Any());
    }
}
