/*
 * Puts a match into a chosen state and opens one of its dialogs on a test stage. Each sample
 * starts a match through HudSamples, lets helpers such as Deal, GiveMission or EndAtPlace change
 * the game's data directly, and presents the dialog last, so that it opens on the finished state.
 * The data is fixed or comes from a seeded generator, which keeps the samples' own input the same
 * from run to run.
 */
namespace EmberAndOath.Client;

/// <summary>The dialogs of a match, with usual content and with as much as possible.</summary>
internal static class DialogSamples
{
    /// <summary>
    /// Deal takes cards from the front, so the order decides which types a smaller hand holds.
    /// </summary>
    private static readonly CardType[] HAND =
    [
        CardType.AIR_RAID, CardType.REINFORCEMENTS, CardType.ARTILLERY, CardType.MINEFIELD, CardType.PARATROOPERS, CardType.FLAK_TOWER,
        CardType.NUCLEAR_BOMB, CardType.BLITZKRIEG,
    ];

    /// <summary>
    /// The usual case: five cards each, and the sixth player already out.
    /// </summary>
    [Sample]
    public static void Information(TestStage stage)
    {
        GameViewController match = HudSamples.Start(stage);
        Deal(match, cards: 5);
        match.Game.Players[5].SetPlayerLost(LostReason.LOST_REASON_KILLED);
        match.Present(match.infoViewController);
    }

    /// <summary>
    /// The crowded case: long names, full hands and 999 troops in each nation owned. Taking i % 3
    /// as the team puts players 0 and 3, 1 and 4, and 2 and 5 together, while the handicaps run
    /// from 0 to 5.
    /// </summary>
    [Sample]
    public static void InformationInFogForThreeTeams(TestStage stage)
    {
        GameViewController match = HudSamples.Start(stage, names: SampleMatch.LONG_NAMES);
        Deal(match, cards: 8);
        match.Game.gameSettings.teamGame = true;
        match.Game.gameSettings.fogType = FogType.BASIC;
        for (int i = 0; i < 6; i++)
        {
            Player player = match.Game.Players[i];
            player.TeamId = i % 3;
            player.Handicap = i;
            player.ClanName = "Order of Everlasting Fire";
            match.Game.Map.GetNations(player.NationsOwnedIds).ForEach(nation => nation.Troops = 999);
        }

        match.Present(match.infoViewController);
    }

    [Sample]
    public static void Menu(TestStage stage)
    {
        GameViewController match = HudSamples.Start(stage);
        match.Present(match.gameMenuViewController);
    }

    /// <summary>
    /// The settings must be presented before their tab is opened; the same screen is then fetched
    /// from Screens.
    /// </summary>
    [Sample]
    public static void LanguageInAMatch(TestStage stage)
    {
        HudSamples.Start(stage).Present<SettingsViewController>();
        Screens.Get<SettingsViewController>().tabBarController.Open((int)SettingsTab.LANGUAGE);
    }

    /// <summary>
    /// GiveMission hands the first player the nations that the mission asks for, so the map agrees
    /// with isCompleted.
    /// </summary>
    [Sample]
    public static void ObjectiveComplete(TestStage stage)
    {
        GameViewController match = HudSamples.Start(stage);
        GiveMission(match);
        match.Game.gameSettings.ranked = true;
        match.objectiveViewController.ShowObjective(match.Game.Players[0], isCompleted: true, match);
    }

    /// <summary>
    /// GiveMission isn't called here, and the player shown is the one with id 2.
    /// </summary>
    [Sample]
    public static void NoObjective(TestStage stage)
    {
        GameViewController match = HudSamples.Start(stage, names: SampleMatch.LONG_NAMES);
        match.objectiveViewController.ShowObjective(match.Game.GetPlayerWithId(2)!, isCompleted: false, match);
    }

    [Sample]
    public static void Statistics(TestStage stage) => ShowStatistics(stage, rounds: 12);

    [Sample]
    public static void StatisticsOfTwoHundredRounds(TestStage stage) => ShowStatistics(stage, rounds: 200);

    /// <summary>
    /// Zero rounds give each player a GameStats object to which no round is added, so the charts
    /// have to cope without values.
    /// </summary>
    [Sample]
    public static void StatisticsOfNothing(TestStage stage) => ShowStatistics(stage, rounds: 0);

    [Sample]
    public static void Victory(TestStage stage)
    {
        GameViewController match = HudSamples.Start(stage);
        EndAtPlace(match, 1);
        match.Ending.PresentGameOver();
    }

    [Sample]
    public static void RankedVictory(TestStage stage)
    {
        GameViewController match = HudSamples.Start(stage, names: SampleMatch.LONG_NAMES);
        RankMatch(match);
        EndAtPlace(match, 1, finishedObjective: true);
        match.Ending.PresentGameOver();
    }

    [Sample]
    public static void RankedThirdPlace(TestStage stage)
    {
        GameViewController match = HudSamples.Start(stage);
        RankMatch(match);
        EndAtPlace(match, 3);
        match.Ending.PresentGameOver();
    }

    /// <summary>
    /// From the fourth place on, players are marked as lost, the local one in fifth place among
    /// them. With six players three remain, and Finished isn't set, unlike in EndAtPlace.
    /// </summary>
    [Sample]
    public static void DefeatWhileOthersFight(TestStage stage)
    {
        GameViewController match = HudSamples.Start(stage);
        foreach (Player player in ByPlace(match, 5)[3..])
            player.SetPlayerLost(LostReason.LOST_REASON_KILLED);
        match.Ending.PresentGameOver();
    }

    // All players from the first place to the last, with the local player at the given place, counted from 1.
    private static List<Player> ByPlace(GameViewController match, int place)
    {
        // With the others in the order A to E and the local player L at place 3, the insertion
        // gives A B L C D E and the reversal of the tail A B L E D C. The place must lie between 1
        // and the number of players.
        Player local = match.Game.GetLocalPlayer()!;
        List<Player> players = match.Game.Players.FindAll(player => player != local);
        players.Insert(place - 1, local);
        players.Reverse(place, players.Count - place);
        return players;
    }

    /// <summary>
    /// Players lose from the last place upwards, and the first is declared the winner only after
    /// all others are out.
    /// </summary>
    private static void EndAtPlace(GameViewController match, int place, bool finishedObjective = false)
    {
        List<Player> players = ByPlace(match, place);
        for (int i = players.Count - 1; i > 0; i--)
            players[i].SetPlayerLost(LostReason.LOST_REASON_OBJECTIVE_NOT_COMPLETED);
        players[0].SetPlayerWon(finishedObjective);
        match.Game.Finished = true;
    }

    /// <summary>
    /// Supplies what a ranked result needs before the game-over dialog is presented: points for six
    /// places, a loss multiplier of 1 throughout, and user 1 as the local user for the rules.
    /// Leagues differ by player: user 1 gets 1, user 6 gets 11.
    /// </summary>
    private static void RankMatch(GameViewController match)
    {
        match.Game.gameSettings.ranked = true;
        match.MatchResult = new MatchResultData { winOfDay = true };
        match.gameOverViewController.pointsTables = new PointsTables
        {
            rankedPointsList = [30, 18, 8, -4, -8, -12], rankedLossMultiplierList = [.. Enumerable.Repeat(1f, 12)],
        };
        RulesHost.LocalUserId = () => 1;
        foreach (Player player in match.Game.Players)
        {
            player.ClanName = "Order of Everlasting Fire";
            player.League = (int)player.UserId * 2 - 1;
        }
    }

    /// <summary>
    /// Ids run on across players, so no two cards share one. Levels cycle through 1 to 4, and the
    /// fourth card has a cooldown of 2, so a hand needs at least four cards to show one.
    /// </summary>
    private static void Deal(GameViewController match, int cards)
    {
        int id = 1;
        foreach (Player player in match.Game.Players)
            player.Cards = [.. HAND.Take(cards).Select((type, i) => new Card(id++, type, i % 4 + 1) { Cooldown = i == 3 ? 2 : 0 })];
    }

    /// <summary>
    /// Picks the first objective with a target that counts territories; the map must have one. A
    /// count of 0 stands for the whole continent, while a count of 3 hands over its first three
    /// nations.
    /// </summary>
    private static void GiveMission(GameViewController match)
    {
        Player player = match.Game.Players[0];
        Objective mission = match.Game.Map.Objectives.Find(objective => objective.ConquestTargets.Exists(target => target.TerritoryCount > 0))!;
        match.Game.gameSettings.objectives = true;
        player.ObjectiveId = mission.Id;
        foreach (Objective.ConquestTarget target in mission.ConquestTargets)
        {
            List<Nation> nations = match.Game.Map.GetContinentWithId(target.ContinentId).Nations;
            nations.Take(target.TerritoryCount == 0 ? nations.Count : target.TerritoryCount).ToList().ForEach(nation => nation.Owner = player);
        }
    }

    private static void ShowStatistics(TestStage stage, int rounds)
    {
        GameViewController match = HudSamples.Start(stage);
        // The fixed seed repeats the same curves on each run.
        var random = new Random(7);
        foreach (Player player in match.Game.Players)
        {
            // Dividing by the rounds keeps the total rise alike for short and long matches. Over
            // 12 rounds user 1 gains 180 / 12 = 15 a round, user 4 stays level and user 6 loses
            // 10, which Math.Max below stops at zero troops.
            float slope = (4 - player.UserId) * 60f / Math.Max(rounds, 1);
            var stats = new GameStats();
            // User 6 drops out early, so one curve is shorter: 8 of 12 rounds, or 134 of 200.
            for (int round = 0; round < rounds - (player.UserId == 6 ? rounds / 3 : 0); round++)
            {
                stats.troopsPerTurn.Add((int)Math.Max(0, 20 + slope * round + random.Next(6)));
                stats.incomePerTurn.Add(random.Next(3, 12));
            }

            match.Game.playerStats[player.UserId] = stats;
        }

        match.gameOverViewController.statsViewController.ShowStats(match);
    }
}
