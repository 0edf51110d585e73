/*
 * Sets up test stages that show the event pages and dialogs in chosen states. Most samples go
 * through Open, which brings up the menu, changes the records and opens the tabs, or through
 * OpenPage, which goes on to the page of one event. MakeBracket builds the matches of an
 * elimination, and Enter gives the player an entry. The samples change the shared objects in
 * Records directly, so a change must come before the view that reads it is opened.
 */
namespace EmberAndOath.Client;

/// <summary>The lists of events, their pages and their dialogs.</summary>
internal static class EventSamples
{
    /// <summary>
    /// The tag is part of the name, so a label that reads markup from names would show itself here.
    /// </summary>
    public const string LONG_NAME = "<b>Maximilianus";

    private static InformationController Records => InformationController.Instance;

    private static long Player => InformationController.LocalUserId;

    /// <summary>
    /// Worked out anew on each access, from accepted friendships only. Samples index into it, so
    /// the recorded user needs enough friends: up to four for the sent invitation.
    /// </summary>
    private static List<long> Friends =>
        [.. Records.UserInfo.userFriendships.Where(each => each.Value.state == FriendshipState.ACCEPTED).Select(each => each.Key)];

    [Sample]
    public static void Now(TestStage stage) => Open(stage, () =>
    {
        // Changed before the events page opens, so the list is built with these values.
        GameEvent tournament = Event(GameEventType.TOURNAMENT);
        tournament.minLeague = 2;
        tournament.maxLeague = 6;
        tournament.series[^1].startDate -= 5 * ServerClock.HOUR;
    });

    [Sample]
    public static void AllAtOnce(TestStage stage) => Open(stage, () =>
    {
        foreach (GameEvent each in Records.GameData.gameEventsMap.Values)
        {
            each.minLeague = 9;
            each.currentSerie = each.LastSerie;
            // Eliminations have a state of their own for a round in play, so one value would not
            // do for all types.
            each.state = each.type.IsEliminationEvent() ? GameEventState.ELIMINATION_START_MATCH : GameEventState.ACTIVE;
            each.series[^1].startDate = ServerClock.Now - 2 * ServerClock.HOUR;
        }
    });

    /// <summary>
    /// The 1 is the value of GameEventTab.UPCOMING.
    /// </summary>
    [Sample]
    public static void Coming(TestStage stage) => Open(stage, () => Event(GameEventType.TOURNAMENT_2V2).minLeague = 2).tabBarController.Open(1);

    /// <summary>
    /// With no events at all, none is running, so OpenTabs leaves out the active tab.
    /// </summary>
    [Sample]
    public static void NothingComing(TestStage stage) => Open(stage, () => Records.GameData.gameEventsMap.Clear());

    [Sample]
    public static void Past(TestStage stage) => Open(stage).tabBarController.Open(2);

    [Sample]
    public static void PastOfLongNames(TestStage stage) => Open(stage, () =>
    {
        // Open has put the recorded players into the cache by now, so winners among them can be
        // found. Winners that are not known are skipped.
        foreach (long winner in Records.GameData.gameEventsMap.Values.SelectMany(each => each.series).SelectMany(serie => serie.winnerIds))
            CacheManager.Instance.FindKnownUser(winner)?.accountInfo.alias.Value = LONG_NAME;
        foreach (GameEvent each in Records.GameData.gameEventsMap.Values)
            each.minLeague = 9;
    }).tabBarController.Open(2);

    [Sample]
    public static void TournamentToJoin(TestStage stage) => OpenPage(stage, GameEventType.TOURNAMENT);

    [Sample]
    public static void Tournament(TestStage stage) => ShowTournament(stage, alias: null);

    [Sample]
    public static void TournamentOfLongNames(TestStage stage) => ShowTournament(stage, LONG_NAME);

    [Sample]
    public static void Hunt(TestStage stage) => OpenPage(stage, GameEventType.EASTER_RUSH);

    /// <summary>
    /// The event only becomes inactive after the tabs have opened, as OpenPage makes its changes
    /// later than Open does.
    /// </summary>
    [Sample]
    public static void HuntWithLittle(TestStage stage) => OpenPage(stage, GameEventType.EASTER_RUSH, hunt =>
    {
        hunt.state = GameEventState.INACTIVE;
        hunt.rewards = [new() { points = 0 }, new() { points = 900, softCurrency = 5 }];
    });

    [Sample]
    public static void CupToJoin(TestStage stage) => OpenPage(stage, GameEventType.ELIMINATION_1V1, cup =>
    {
        cup.state = GameEventState.ELIMINATION_JOIN;
        cup.minLeague = 0;
        cup.series[^1].startDate = ServerClock.Now;
        cup.series[^1].eliminationCurrentRound = 0;
    });

    /// <summary>
    /// Four rounds make 16 teams, so 32 players are needed.
    /// </summary>
    [Sample]
    public static void Cup(TestStage stage) => OpenCup(stage, GameEventType.ELIMINATION_2V2, rounds: 4);

    [Sample]
    public static void CupOfThree(TestStage stage) => OpenCup(stage, GameEventType.ELIMINATION_3V3, rounds: 4, "<b>Wanda");

    [Sample]
    public static void Bracket(TestStage stage) => OpenCup(stage, GameEventType.ELIMINATION_1V1, rounds: 3).ShowEliminationBracket();

    [Sample]
    public static void BracketOfTeams(TestStage stage)
    {
        GameEventViewController events = Open(stage);
        GameEvent cup = Event(GameEventType.ELIMINATION_3V3);
        // These matches go to the dialog and not into Records, so BracketViewController does not
        // take them for the running event and leaves them as they are when the records change.
        var matches = Recording.Read<Dictionary<int, List<GameEventEliminationMatch>>>("bracket", "gameEventEliminationMatches");
        Screens.Get<BracketViewController>().Show(cup, cup.LastSerie, matches, events);
    }

    /// <summary>A bracket of 64 players that scrolls without end, to measure its frames.</summary>
    [Sample]
    public static void LongBracket(TestStage stage)
    {
        // Six rounds begin with 64 players in 32 matches. The bracket opens at the current round,
        // 1, so one step back brings this longest column into view.
        OpenCup(stage, GameEventType.ELIMINATION_1V1, rounds: 6).ShowEliminationBracket();
        BracketView view = Screens.Get<BracketViewController>().view;
        view.ButtonClick_PrevRound();
        LeaderboardSamples.KeepScrolling(view.scrollRect);
    }

    [Sample]
    public static void Invitations(TestStage stage) => ShowInvitations(stage, GameEventType.ELIMINATION_2V2, isSent: false);

    [Sample]
    public static void InvitationsOfThree(TestStage stage) => ShowInvitations(stage, GameEventType.ELIMINATION_3V3, isSent: true);

    [Sample]
    public static void Rewards(TestStage stage) => ShowRewards(stage, count: 3);

    [Sample]
    public static void AllRewards(TestStage stage) => ShowRewards(stage, count: 6);

    [Sample]
    public static void Warning(TestStage stage) => stage.OpenMenu().Present<GameEventWarningViewController>();

    /// <summary>An elimination in its second round. The player has won the first, and one match of the second is being played.</summary>
    public static Dictionary<int, List<GameEventEliminationMatch>> MakeBracket(GameEvent cup, int rounds, string? alias = null)
    {
        cup.state = GameEventState.ELIMINATION_START_MATCH;
        cup.currentSerie = cup.LastSerie;
        // Each round halves the teams: 4 rounds start with 16.
        cup.maxTeams = 1 << rounds;
        GameEventSerie serie = cup.series[^1];
        serie.eliminationPlayerCount = cup.maxTeams;
        serie.eliminationCurrentRound = 1;
        serie.eliminationRoundStartDate = ServerClock.Now;

        // Sorting by a condition in descending order puts the local player first and keeps the
        // order of the others. Writing and reading JSON turns each leaderboard user into the type
        // that a match holds.
        List<GameEventEliminationMatchUserInfo> players =
        [
            .. LeaderboardSamples.Players(alias).entries.Select(entry => entry.users[0]).OrderByDescending(user => user.userId == Player)
                .Select(user => SharedJson.Read<GameEventEliminationMatchUserInfo>(SharedJson.Write(user))),
        ];
        // There must be players for all teams, maxTeams * TeamSize of them, or Side reaches past
        // the end of the list.
        List<List<long>> teams = [.. players.Select(user => user.userId).Chunk(cup.TeamSize).Select(team => team.ToList())];
        // The first team holds the local player, who came first in the sorting.
        Enter(cup, teams[0]);

        return Enumerable.Range(0, rounds).ToDictionary(round => round, MakeRound);

        // 16 teams give 8, 4, 2 and 1 matches.
        List<GameEventEliminationMatch> MakeRound(int round) =>
            [.. Enumerable.Range(0, cup.maxTeams >> (round + 1)).Select(index => MakeMatch(round, index))];

        // All of round 0 is won by the upper team, match 2 by default, which offers no button to
        // watch it. In round 1 only match 1 has an id while pending, so it alone counts as live.
        // The infos of both teams are found in topUserInfos, which holds all players.
        GameEventEliminationMatch MakeMatch(int round, int index) => new()
        {
            gameEventType = cup.type, serie = serie.serie, round = round, index = index, topUserInfos = players,
            topUserIds = Side(round, 2 * index), bottomUserIds = Side(round, 2 * index + 1),
            matchId = round == 0 || (round, index) == (1, 1) ? 7 : 0,
            state = round > 0 ? GameEventEliminationMatchState.PENDING
                : index == 2 ? GameEventEliminationMatchState.TOP_WINS_BY_DEFAULT
                : GameEventEliminationMatchState.TOP_WINS,
        };

        // As upper teams win round 0, the team at place p of round 1 is the one from place 2p:
        // place 2 gets team 4, the upper team of match 2. Later rounds are undecided and get ids
        // of 0, one for each player, so their boxes keep the full height.
        List<long> Side(int round, int place) => round < 2 ? teams[place << round] : [.. new long[cup.TeamSize]];
    }

    private static GameEvent Event(GameEventType type) => Records.GameData.gameEventsMap[type];

    /// <summary>
    /// Runs arrange after the menu and the cached players are there, but before the events page
    /// opens.
    /// </summary>
    private static GameEventViewController Open(TestStage stage, Action? arrange = null)
    {
        MenuViewController menu = stage.OpenMenu();
        Recording.Read<List<UserInfo>>("eventPlayers").ForEach(CacheManager.Instance.Keep);
        arrange?.Invoke();
        menu.ButtonClick_Events();
        stage.StepSeconds(0.5);

        GameEventViewController events = Screens.Get<GameEventViewController>();
        // Called directly, so the tabs come from Records as they stand and need no successful
        // answer to the page's own request.
        events.OpenTabs();
        stage.StepSeconds(0.5);
        return events;
    }

    /// <summary>
    /// Unlike in Open, arrange runs once the tabs are shown, and so affects the event's page but
    /// not the choice of tabs. LastSerie is read after it.
    /// </summary>
    private static ActiveEventsViewController OpenPage(TestStage stage, GameEventType type, Action<GameEvent>? arrange = null)
    {
        ActiveEventsViewController active = Open(stage).activeEvents;
        arrange?.Invoke(Event(type));
        active.view.activeEventListView.SceneObject.Active = false;
        active.OpenGameEvent(Event(type), Event(type).LastSerie);
        LeaderboardSamples.AwaitFailures(stage, active.view);
        return active;
    }

    /// <summary>
    /// MakeBracket also changes the event and enters the player, so the page finds all three in
    /// agreement.
    /// </summary>
    private static ActiveEventsViewController OpenCup(TestStage stage, GameEventType type, int rounds, string? alias = null) =>
        OpenPage(stage, type, cup => Records.SetGameEventEliminationMatches(MakeBracket(cup, rounds, alias)));

    /// <summary>
    /// The new entry replaces all others of the player. It is returned so that the caller can still
    /// add to it.
    /// </summary>
    private static UserGameEvent Enter(GameEvent gameEvent, List<long> userIds)
    {
        var entry = new UserGameEvent { gameEventType = gameEvent.type, serie = gameEvent.LastSerie, userIds = userIds, tickets = [4, 4, 4] };
        Records.SetUserGameEvents([entry]);
        return entry;
    }

    /// <summary>
    /// A given alias also switches the subscription on and moves the player's position from 3 to
    /// 1233.
    /// </summary>
    private static void ShowTournament(TestStage stage, string? alias)
    {
        ActiveEventsViewController active = OpenPage(stage, GameEventType.TOURNAMENT_2V2, tournament =>
        {
            tournament.state = GameEventState.ACTIVE;
            tournament.currentPhase = 0;
            tournament.series[^1].startDate = ServerClock.Now - ServerClock.HOUR;
            tournament.minLeague = 2;
            tournament.maxLeague = 6;
            tournament.phases[0].qualifyingCount = 5;
            Records.UserInfo.economyInfo.vipSubscriptionActive.Value = alias is not null;
            Enter(tournament, [Player, Friends[0]]);
        });
        TournamentEventView view = active.view.tournamentEventView;
        // 340 points match the leaderboard below, where the player's team stands at place 3 with
        // 361 - 7 * 3 = 340.
        Records.SetUserGameEventPhases([new() { gameEventType = view.gameEvent.type, serie = view.serie, group = 11, points = 340 }]);
        view.EventUpdated();

        // The swap below puts the player at index 6, which is in the fourth pair, place 3.
        List<UserLeaderboardUser> players = [.. LeaderboardSamples.Players(alias).entries.Select(entry => entry.users[0])];
        (players[6], players[players.FindIndex(user => user.userId == Player)]) = (players.Find(user => user.userId == Player)!, players[6]);
        view.ShowLeaderboardEntries(new()
        {
            entries = [.. players.Chunk(2)
                .Select((team, place) => new UserLeaderboardEntry { position = place, users = [.. team], score = 361 - 7 * place })],
        });
        view.ShowLeaderboardPosition(alias is null ? 3 : 1233);
    }

    private static void ShowInvitations(TestStage stage, GameEventType type, bool isSent)
    {
        GameEventViewController events = Open(stage);
        GameEvent cup = Event(type);
        // Keeps as many guests as fit beside the sender: one in a team of two, two in a team of
        // three.
        UserGameEventInvitation Invitation(long from, params long[] to) => new()
        {
            id = $"{from}", userId = from, gameEventType = type, serie = cup.LastSerie, invitedUserIds = [.. to.Take(cup.TeamSize - 1)],
            states = [GameEventInvitationState.INVITED, GameEventInvitationState.ALREADY_HAS_TEAM],
        };

        Records.SetUserPresence(Player, """{"state": "MENU"}""");
        // The player is named first, as in a team of two only the first guest is kept.
        UserGameEventInvitation received = Invitation(Friends[0], Player, Friends[1]);
        Records.SetUserGameEventInvitations(isSent ? [received, Invitation(Player, Friends[2], Friends[3])] : [received]);
        Screens.Get<GameEventInvitationViewController>().Show(cup, cup.LastSerie, events);
    }

    private static void ShowRewards(TestStage stage, int count)
    {
        MenuViewController menu = stage.OpenMenu();
        GameEvent tournament = Event(GameEventType.TOURNAMENT_2V2);
        UserGameEvent entry = Enter(tournament, [Player]);
        // One inner list of rewards, of which the first is already claimed and the rest are still
        // waiting. Take gives fewer if the event has fewer.
        entry.rewards =
            [[.. tournament.rewards.Take(count).Select((reward, index) => new UserGameEventReward { reward = reward, claimed = index == 0 })]];
        Screens.Get<GameEventRewardsViewController>().ShowUserGameEvent(entry, menu);
    }
}
