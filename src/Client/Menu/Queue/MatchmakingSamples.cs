/*
 * Puts the matchmaking screens on the test stage with made-up data. The samples only choose the
 * situation, and the helpers at the end open a menu, prepare the data and present the screen.
 * Updates that would come from the server are handed straight to HandleMessage. The helpers write
 * to shared state such as PersistentData and the battle deck, so what a screen reads has to be set
 * before it is shown.
 */
using static EmberAndOath.Rules.MapType;

namespace EmberAndOath.Client;

/// <summary>The screens for a ranked match in the menu: game modes, queue, draft and result.</summary>
internal static class MatchmakingSamples
{
    [Sample]
    public static void Modes(TestStage stage) => OpenModes(stage, "veteran").ButtonClick_TeamBattle();

    [Sample]
    public static void ModesDuringAnEvent(TestStage stage)
    {
        GameModeView modes = OpenModes(stage, "veteran").view;
        // A routine that is still running could change what ShowEvent sets next.
        modes.StopAllRoutines();
        // The event starts now, and its phase of 312 minutes lasts 5 hours and 12 minutes.
        modes.ShowEvent(new GameEvent
        {
            type = GameEventType.TOKEN_MADNESS, series = [new() { startDate = ServerClock.Now }], phases = [new() { durationInMinutes = 312 }],
        });
    }

    [Sample]
    public static void ModesOfABeginner(TestStage stage) => OpenModes(stage, "recruit", user =>
    {
        // 3,600,000 ms are one hour: the next win of the day is an hour away, and the last casual
        // game was an hour ago.
        user.statsInfo.nextWinOfDayAvailableDate = ServerClock.Now + 3_600_000;
        user.userCasualGame.lastPlayedDate = ServerClock.Now - 3_600_000;
    });

    [Sample]
    public static void ModesAtRest(TestStage stage) => OpenModes(stage, "veteran", _ =>
    {
        GameData gameData = InformationController.Instance.GameData;
        // Replaces the modes at the current position of the rotation, and the next line appends
        // another entry to the list.
        gameData.gameModeRotationList[gameData.gameModeRotationPosition] = [QueueType.EMBER_AND_OATH_2V2];
        gameData.gameModeRotationList.Add([QueueType.EMBER_AND_OATH_UNLIMITED]);
    });

    [Sample]
    public static void Queue(TestStage stage) => Wait(stage, new() { queueType = QueueType.EMBER_AND_OATH }, "Mirova");

    [Sample]
    public static void QueueForADuel(TestStage stage) => Wait(stage, new() { queueType = QueueType.ELIMINATION_EVENT_1V1 });

    /// <summary>
    /// Wait numbers the others from 9001, so Mirova has the awaited id and is shown as the
    /// teammate. Hasan only takes a seat.
    /// </summary>
    [Sample]
    public static void QueueWithAFriend(TestStage stage) =>
        Wait(stage, new() { queueType = QueueType.EMBER_AND_OATH_2V2, teammateUserIds = [9001] }, "Mirova", "Hasan");

    /// <summary>
    /// The update holds just the local player, so no teammate is found in it. The inviter's name is
    /// kept from Open and shown as that of someone who has left. It contains markup and wide
    /// letters, to try out quoting and width.
    /// </summary>
    [Sample]
    public static void QueueThatAFriendHasLeft(TestStage stage) =>
        Wait(stage, new() { queueType = QueueType.EMBER_AND_OATH_2V2, teammateUserIds = [9001], inviter = "<b>WWWWWWWWWWWW" });

    /// <summary>
    /// Four of six seats are taken, which needs the narrow layout. Two teammates are awaited, but
    /// the queue names just the one whose id comes first in the list, here 9001.
    /// </summary>
    [Sample]
    public static void QueueOfSix(TestStage stage) =>
        Wait(stage, new() { queueType = QueueType.ELIMINATION_EVENT_3V3, teammateUserIds = [9001, 9002] }, "<b>WWWWWWWWWWWW", "Hasan", "Yuna");

    [Sample]
    public static void Vote(TestStage stage) => Draft(stage, [EUROPEAN_THEATER, CLASSIC_WORLD, OPERATION_OVERLORD], chosen: null);

    [Sample]
    public static void VoteOfAVipIsOver(TestStage stage) =>
        Draft(stage, [BATTLE_OF_THE_BULGE, LARGE_WORLD, STALINGRAD, PACIFIC_THEATER], LARGE_WORLD, isVip: true);

    [Sample]
    public static void VoteWithoutDecks(TestStage stage) => Draft(stage, [EUROPEAN_THEATER, CLASSIC_WORLD], chosen: null, skipsDecks: true);

    [Sample]
    public static void Victory(TestStage stage) => ComeHome(stage, new()
    {
        pointsEarned = 70, winOfDay = true, finishedObjective = true, totalConqueredNations = 23, mapItemsCollected = 3,
        tokenGain = { chestTokensEarned = 12, boostTokensUsed = 4 },
    });

    /// <summary>
    /// Position 2 is the third place, since the winner's samples leave it at 0. The points are
    /// negative, to show a loss beside the gains.
    /// </summary>
    [Sample]
    public static void ThirdWithEverything(TestStage stage) => ComeHome(stage, new()
    {
        position = 2, pointsEarned = -5, xpEarned = 10, totalConqueredNations = 123, mapItemsCollected = 3,
        tokenGain = { chestTokensEarned = 120, boostTokensUsed = 40, tokenMadnessEarned = 40 },
    }, user =>
    {
        user.accountInfo.protocolVersion = "20";
        user.economyInfo.battleChestTokens = 400;
    });

    [Sample]
    public static void LastInATournament(TestStage stage) =>
        ComeHome(stage, new() { position = 3, tournamentEventPointsEarned = 1 }, gameEvent: GameEventType.TOURNAMENT);

    [Sample]
    public static void WinnerOfTheCup(TestStage stage) =>
        ComeHome(stage, new(), gameEvent: GameEventType.ELIMINATION_1V1, isFinal: true);

    [Sample]
    public static void OutOfTheCup(TestStage stage) => ComeHome(stage, new() { position = 1 }, gameEvent: GameEventType.ELIMINATION_1V1);

    [Sample]
    public static void FallenBeforeTheTeam(TestStage stage) =>
        ComeHome(stage, new() { position = 1 }, gameEvent: GameEventType.ELIMINATION_2V2, teamFightsOn: true);

    private static GameModeViewController OpenModes(TestStage stage, string account, Action<UserInfo>? arrange = null)
    {
        stage.OpenMenu(account, arrange).Home.OpenPlayPanel();
        return Screens.Get<GameModeViewController>();
    }

    private static void Wait(TestStage stage, JoinQueueParams wish, params string[] others)
    {
        MenuViewController menu = stage.OpenMenu();
        InQueueViewController queue = Screens.Get<InQueueViewController>();
        // Set before the screen is presented, because Open reads the queue type and the teammate
        // from it.
        queue.JoinQueueParams = wish;
        menu.Present(queue);
        // Has to follow Present: until the screen is the current waiting place, HandleMessage
        // would take this for a forgotten queue and ask the server to leave it.
        queue.HandleMessage(new UpdateQueueMessage(
            [new() { userId = InformationController.LocalUserId },
                .. others.Select((alias, i) => new QueueUserInfo { userId = 9001 + i, alias = alias })]));
        stage.StepSeconds(2);
    }

    /// <summary>
    /// The list needs at least two maps, since votes are given to the first two. A null choice
    /// leaves the vote open.
    /// </summary>
    private static void Draft(TestStage stage, List<MapType> maps, MapType? chosen, bool isVip = false, bool skipsDecks = false)
    {
        MenuViewController menu = stage.OpenMenu(arrange: user => user.economyInfo.vipSubscriptionActive.Value = isVip);
        // Takes the first cards of the account as the battle deck, up to DECK_SLOTS.
        DeckUtils.SetBattleDeckCards([.. InformationController.Instance.UserInfo.newDeckInfo.cards.Keys.Take(Card.DECK_SLOTS)]);
        DraftViewController draft = Screens.Get<DraftViewController>();
        draft.Show(1, new GameSettings { skipDeckSelection = skipsDecks }, maps, 0, QueueType.EMBER_AND_OATH, menu);
        // The first map gets one vote and the second two, one of them from the local player.
        // Further maps get none.
        draft.HandleMessage(new UpdateDraftMessage(1, new()
        {
            [maps[0]] = [new() { userId = 9001 }],
            [maps[1]] = [new() { userId = 9002, vip = true }, new() { userId = InformationController.LocalUserId, vip = isVip }],
        }, chosen));
        stage.StepSeconds(1);
    }

    private static void ComeHome(
        TestStage stage, MatchResultData result, Action<UserInfo>? arrange = null, GameEventType gameEvent = GameEventType.NONE,
        bool isFinal = false, bool teamFightsOn = false)
    {
        MenuViewController menu = stage.OpenMenu(arrange: arrange);
        // Present takes only the type of the screen, so the match and its result are stored
        // beforehand, in Data and PersistentData.
        Data.SetData(new Data { gameSettings = new GameSettings { gameEventType = gameEvent }, isFinal = isFinal, teamFightsOn = teamFightsOn });
        PersistentData.SetObject(Variables.MATCH_RESULT_DATA, result);
        menu.Present<MatchResultViewController>();
        stage.Step(50, 0.1);
    }
}
