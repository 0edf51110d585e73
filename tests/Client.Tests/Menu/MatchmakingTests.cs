/*
 * Follows a player from the choice of a mode through queue and draft into a match, and then to the
 * count of its rewards, with lost answers, refusals and cut links on the way. The helpers build on
 * each other: Join enters a queue, ReachDraft joins one if none is open and goes on to the draft,
 * and PlayDraft carries that through voting and deck choice until the match is online. They need a
 * menu, so Arrive comes first, except before ShowResult, which calls it itself. Tests move the
 * server's time with LetPass or AdvanceClock and then wait for the client to catch up.
 */
using static EmberAndOath.Rules.QueueType;

namespace EmberAndOath.Client.Tests;

/// <summary>Game modes, queue, draft and result with the stand-in server.</summary>
public sealed class MatchmakingTests : MenuTest
{
    private const string JOIN = "JOIN_QUEUE";

    /// <summary>
    /// Looked up at each use, so it can also be asked whether it is open before the queue was shown
    /// or after it closed.
    /// </summary>
    private static InQueueViewController Queue => Screens.Get<InQueueViewController>();

    private static DraftViewController Draft => Screens.Get<DraftViewController>();

    [Theory]
    [InlineData(Accounts.RECRUIT, EMBER_AND_OATH_1V1, LocKey.UNLOCKS_IN_LEAGUE_X)]
    [InlineData(Accounts.RECRUIT, EMBER_AND_OATH_2V2, LocKey.REACH_X_LEAGUE_FOR_2V2)]
    [InlineData(Accounts.VETERAN, EMBER_AND_OATH_UNLIMITED, LocKey.GAME_MODE_UNAVAILABLE)]
    public void A_closed_mode_says_why_and_asks_for_nothing(string account, QueueType queue, LocKey reason)
    {
        Arrive(account);
        // This closes the third case's mode. The other two cases are closed by the recruit's
        // league and don't depend on the rotation.
        GameData.gameModeRotationList[GameData.gameModeRotationPosition].Remove(EMBER_AND_OATH_UNLIMITED);
        GameModeView modes = OpenModes();
        QueueEntry entry = queue switch { EMBER_AND_OATH_1V1 => modes.duel, EMBER_AND_OATH_2V2 => modes.teamBattle, _ => modes.unlimitedBattle };

        Stage.Press(entry.lockButton);

        Stage.Read(Localization.Say(reason, 2), UIManager.Instance.overlayUI);
        Assert.Equal(0, Server.CountOf(JOIN));
    }

    [Fact]
    public void A_lost_answer_leaves_nobody_in_a_queue_without_knowing_it()
    {
        Arrive();
        // The join's answer is lost, so the client can't know from it whether the server has
        // queued the player.
        Server.LoseAnswer(JOIN);
        LetsAnswersBeLate = true;
        Menu.JoinQueue(new JoinQueueParams { queueType = EMBER_AND_OATH });
        WaitUntil(Queue.IsOpen);

        // The first request to leave is lost as well, yet the server must end up without the
        // player. Leaving therefore can't rest on a single message.
        Server.Lose("LEAVE_QUEUE");
        Queue.HandleNavigationBack();
        WaitUntil(() => !Queue.IsOpen());
        LetsAnswersBeLate = false;
        Assert.Equal(PlayerLobbyModuleResult.NOT_IN_QUEUE, Ask<PlayerLobbyModuleResult>(done => PlayerLobbyModule.CheckQueue(EMBER_AND_OATH, done)));
        Assert.Null(Alert);
    }

    [Fact]
    public void A_lost_answer_doesnt_take_the_screen_from_someone_who_is_still_queued()
    {
        Arrive();
        Join(new() { queueType = EMBER_AND_OATH });
        Server.LoseAnswer("CHECK_QUEUE");
        LetsAnswersBeLate = true;
        Queue.CheckQueue();
        // The second CHECK_QUEUE shows that the client asked again after the lost answer. Waiting
        // for the spinner too lets that second answer take effect before the screen is checked.
        WaitUntil(() => Server.CountOf("CHECK_QUEUE") == 2 && !SpinnerViewController.Instance.IsOpen);
        Assert.True(Queue.IsOpen());
    }

    [Fact]
    public void The_challenge_begins_from_its_tile()
    {
        Arrive();

        Stage.Press(OpenModes().challengeButton);

        Assert.Equal(GameContext.CHALLENGE, Data.Instance.gameContext);
    }

    [Fact]
    public void Who_is_banned_or_has_no_clan_doesnt_get_into_the_queue()
    {
        Arrive();
        GameModeView modes = OpenModes();
        Me.userClan.clanId.Value = null;
        Stage.Press(modes.teamBattle.playButton);
        Stage.Press(modes.TeamBattleWithClanButton);
        Stage.Read(Localization.Say(LocKey.NEED_CLAN_TO_PLAY_WITH_CLAN_TEAMMATE));

        // The ban is of the FFA kind, so the mode pressed next is battle and no longer the team
        // battle.
        Me.policyInfo.penalties.Add(new() { penaltyType = PenaltyType.FFA_PERMANENT_BAN });
        Stage.Press(modes.battle.playButton);

        Assert.Equal(Localization.Say(LocKey.POLICY_GAME_MODE_BAN), Alert);
        // Covers both attempts, the one without a clan and the one under the ban.
        Assert.Equal(0, Server.CountOf(JOIN));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_team_waits_for_its_second_and_then_shares_a_side(bool withClan)
    {
        Arrive();
        long friend = Me.userFriendships.First(entry => entry.Value.state == FriendshipState.ACCEPTED).Key;
        GameModeView modes = OpenModes();
        Stage.Press(modes.teamBattle.playButton);
        Stage.Press(withClan ? modes.TeamBattleWithClanButton : modes.teamBattleWithFriendButton);
        // Only the way with a friend passes through the picker; with a clan teammate the queue
        // opens directly.
        if (!withClan)
            WaitFor<FriendPickerViewController>().SelectFriend(friend);
        WaitFor<InQueueViewController>();
        Assert.Equal(Localization.Say(LocKey.QUEUE_WAITING_FOR_TEAMMATE), Queue.view.titleLabel.Text);

        Server.LetPass(2);
        WaitUntil(() => Queue.view.teammateLabel.Active);
        // Of the four seats the player and the teammate hold the first two, while the opposing
        // side is still empty.
        Assert.Equal([true, true, false, false], Queue.view.playerPool.GetActiveItems().Select(seat => seat.IsPresent));

        GameSettings settings = PlayDraft();
        // Single also demands that no other person plays: the opposing side must hold no human
        // slot.
        SlotInfo mate = settings.slotInfos.Single(slot => slot.slotState == SlotState.HUMAN && slot.userId != Me.accountInfo.userId);
        Assert.Equal(settings.GetUserSlot(Me.accountInfo.userId)!.teamId, mate.teamId);
        // A clan teammate may be anyone, but an invited friend must be the very one who was
        // picked.
        Assert.True(withClan || mate.userId == friend);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_player_reads_that_his_friend_has_left_the_queue(bool beforeHeCame)
    {
        Arrive();
        UserInfo friend = Server.Read(Accounts.RECRUIT);
        // The id is a real account's, while the alias is made up, so the texts below can only have
        // taken the name from the request.
        QueueUserInfo he = new() { userId = friend.accountInfo.userId, alias = "Robin" }, own = new() { userId = Me.accountInfo.userId };
        Menu.HandleMessage(new MatchRequestMessage(new MatchRequest { userId = he.userId, alias = he.alias }));
        WaitFor<MatchRequestViewController>().ButtonClick_Accept();
        WaitFor<InQueueViewController>();
        // If the friend left before the player came, no update is handed in and the notice has to
        // arise from the joining itself. Otherwise he is first seen in the queue and then missing
        // from the next update.
        if (!beforeHeCame)
        {
            Queue.HandleMessage(new UpdateQueueMessage([he, own]));
            Assert.Contains(Localization.Say(LocKey.QUEUE_TEAMMATE_JOINED, PlayerText.Quote("Robin")), Queue.view.teammateLabel.Text);
            Queue.HandleMessage(new UpdateQueueMessage([own]));
        }

        WaitUntil(() => Queue.view.teammateLabel.Active);
        Assert.Equal(Localization.Say(LocKey.QUEUE_WAITING_FOR_TEAMMATE), Queue.view.titleLabel.Text);
        Assert.Equal(Localization.Say(LocKey.QUEUE_TEAMMATE_LEFT, PlayerText.Quote("Robin")), Queue.view.teammateLabel.Text);
    }

    [Fact]
    public void A_seat_that_waits_for_a_person_goes_to_no_computer()
    {
        Arrive();
        Join(new() { queueType = EMBER_AND_OATH_2V2, teammateUserIds = [Server.Read(Accounts.RECRUIT).accountInfo.userId] });

        Server.AdvanceClock(TimeSpan.FromSeconds(65));

        // 65 seconds read as 1:05, and the prefix leaves room for a few more. It also proves that
        // the client has seen the time pass, without which the closed draft would say little.
        WaitUntil(() => Queue.view.timerLabel.Text.StartsWith("1:0", StringComparison.Ordinal));
        Assert.False(Draft.IsOpen());
    }

    [Theory]
    [InlineData("back")]
    [InlineData("pause")]
    [InlineData("cut")]
    public void The_queue_closes_when_the_player_is_no_longer_in_it(string how)
    {
        Arrive();
        Join(new() { queueType = EMBER_AND_OATH });

        // Three ways out: the player goes back, the app is paused, or the link breaks. In each the
        // server has to agree that the player is gone, not just the screen.
        if (how == "back")
            Queue.HandleNavigationBack();
        else if (how == "pause")
            GameLoop.Paused.Invoke(true);
        else
            Server.CutLink();

        WaitUntil(() => !Queue.IsOpen() && !SpinnerViewController.Instance.IsOpen);
        Assert.Equal(PlayerLobbyModuleResult.NOT_IN_QUEUE, Ask<PlayerLobbyModuleResult>(done => PlayerLobbyModule.CheckQueue(EMBER_AND_OATH, done)));
    }

    [Fact]
    public void Who_leaves_too_late_gets_the_draft_without_a_spinner()
    {
        Arrive();
        Join(new() { queueType = EMBER_AND_OATH });
        // The server gets as far as a draft before the client asks to leave, so the request comes
        // too late.
        Server.LetPass(4);

        Queue.HandleNavigationBack();
        WaitFor<DraftViewController>();
        WaitForAnswer();

        // Gives a late effect of the failed leaving the time to close the draft or bring back the
        // spinner, if there were one.
        Stage.StepSeconds(1);
        Assert.Equal((true, false, false), (Draft.IsOpen(), Queue.IsOpen(), SpinnerViewController.Instance.IsOpen));
    }

    [Fact]
    public void Who_declines_to_rejoin_gives_that_match_up_and_is_queued()
    {
        Arrive();
        int trophies = Me.statsInfo.points;
        long matchId = Server.StartMatch(EMBER_AND_OATH, Accounts.VETERAN);
        WaitUntil(() => Alert == Localization.Say(LocKey.DO_YOU_WANT_TO_REJOIN_MATCH));
        Answer(LocKey.NO);
        // The first No doesn't end the match, as the question returns on joining. The alert must
        // be gone before that, or the next wait would be met by the old one.
        WaitUntil(() => Alert is null);
        Menu.JoinQueue(new() { queueType = EMBER_AND_OATH });
        WaitUntil(() => Alert == Localization.Say(LocKey.DO_YOU_WANT_TO_REJOIN_MATCH));

        Answer(LocKey.NO);

        WaitFor<InQueueViewController>();
        // Giving up counts as the last place, whose points are the last entry of the list.
        WaitUntil(() => Me.statsInfo.points == trophies + GameData.rankedPointsList[^1]);
        Assert.True(RulesJson.Read<Game>(Server.ReadMatch(matchId).gameJson).Finished);
    }

    [Fact]
    public void Who_stays_away_for_three_rounds_has_lost()
    {
        // Runs on the server alone, without a menu, so nobody ever acts for the recruit.
        long matchId = Server.StartMatch(EMBER_AND_OATH_1V1, Accounts.RECRUIT);
        for (int round = 1; round <= 3; round++)
            Server.LetPass(100);

        Game end = RulesJson.Read<Game>(Server.ReadMatch(matchId).gameJson);
        Assert.Equal(LostReason.LOST_REASON_DISCONNECT, end.Players.Single(player => player.Lost).LostReason);
        // Positions count from 0, so index 1 is the second and last place of a duel.
        Assert.Equal(1, Server.Read(Accounts.RECRUIT).statsInfo.soloBattlePositions[1]);
    }

    [Fact]
    public void A_draft_without_rules_leaves_the_player_in_the_queue()
    {
        Arrive();
        Join(new() { queueType = EMBER_AND_OATH_1V1 });

        Queue.HandleMessage(new StartDraftMessage(7, null!, []));
        Stage.StepSeconds(1);

        Assert.Equal((true, false), (Queue.IsOpen(), Draft.IsOpen()));
        // The failed start must be reported, and once only, while the queue stays on screen.
        Assert.Single(Stage.Errors);
    }

    [Fact]
    public void A_draft_that_is_called_off_leads_back_into_the_queue()
    {
        Arrive();
        // Set before the draft is reached, so that it is in place when the match is to be
        // confirmed after the map vote.
        Server.Refuse("MATCH_CONFIRM", PlayerDraftModuleResult.UNKNOWN_ERROR);
        ReachDraft();
        Server.LetPass(GameData.draftMapVoteTimeInSeconds);
        WaitUntil(() => Alert == Localization.Say(LocKey.MATCH_CANCELED));

        Answer(LocKey.OK);

        WaitUntil(() => !Draft.IsOpen());
        WaitForAnswer();
        // The queue must not only reappear but stay open after the answer has been handled.
        Stage.StepSeconds(1);
        Assert.True(Queue.IsOpen());
    }

    [Fact]
    public void A_match_that_began_while_the_link_was_cut_is_joined()
    {
        Arrive();
        ReachDraft();

        // The link goes first, so that vote, deck choice and match start happen on the server
        // without the client hearing of them.
        Server.CutLink();
        Server.LetPass(GameData.draftMapVoteTimeInSeconds);
        Server.LetPass(GameData.draftChooseDeckTimeInSeconds);

        WaitUntil(() => Data.Instance.gameContext == GameContext.ONLINE);
        Assert.Equal(1, Server.CountOf("GET_RESYNC"));
    }

    [Fact]
    public void A_lost_answer_takes_nobody_out_of_a_draft()
    {
        Arrive();
        ReachDraft();
        Server.LoseAnswer("GET_MATCH_STATE");
        LetsAnswersBeLate = true;
        Server.CutLink();
        // Two requests mean that the lost answer was followed by another try. Only then does a
        // draft that is still open without an alert prove anything.
        WaitUntil(() => Server.CountOf("GET_MATCH_STATE") == 2 && !SpinnerViewController.Instance.IsOpen);
        Assert.Equal((true, null), (Draft.IsOpen(), Alert));
    }

    [Fact]
    public void A_draft_whose_match_cant_be_joined_now_lets_the_player_go_and_the_play_button_offers_it_again()
    {
        Arrive();
        ReachDraft();
        // Refuses one resync only: the later attempt from the play button succeeds with nothing
        // changed here.
        Server.Refuse("GET_RESYNC", PlayerMatchModuleResult.UNKNOWN_ERROR);
        Server.CutLink();
        Server.LetPass(GameData.draftMapVoteTimeInSeconds);
        Server.LetPass(GameData.draftChooseDeckTimeInSeconds);
        WaitUntil(() => Alert == Localization.Say(LocKey.MATCH_REJOIN_ERROR));
        Answer(LocKey.OK);
        WaitUntil(() => !Draft.IsOpen());

        Menu.Home.Play();
        Answer(LocKey.YES);
        WaitUntil(() => Data.Instance.gameContext == GameContext.ONLINE);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_draft_whose_match_cant_be_joined_any_more_lets_the_player_go(bool hasEnded)
    {
        Arrive();
        ReachDraft();
        if (!hasEnded)
            Server.Refuse("GET_MATCH_STATE", PlayerMatchModuleResult.INVALID_DATA);

        Server.CutLink();
        // Eight minutes in steps of one let the match run to its end. In the other case the loop
        // doesn't run, and the refusal alone makes the match unreachable.
        for (int step = 0; hasEnded && step < 8; step++)
            Server.LetPass(60);
        WaitUntil(() => Alert != null);
        // Checks both directions: a finished match is named as such, and a refused one must not
        // be.
        Assert.Equal(hasEnded, Alert == Localization.Say(LocKey.MATCH_ALREADY_FINISHED));
        Answer(LocKey.OK);

        WaitUntil(() => !Draft.IsOpen());
        Assert.Equal(PresenceState.MENU, PresenceManager.Instance.CurrentState);
    }

    [Fact]
    public void A_mode_that_leaves_the_rotation_takes_its_queue_along()
    {
        Arrive();
        Join(new() { queueType = EMBER_AND_OATH_1V1 });
        GameData.gameModeRotationList[GameData.gameModeRotationPosition].Remove(EMBER_AND_OATH_1V1);

        // The changed rotation does nothing by itself here; the empty update gives the queue the
        // occasion to look at it again.
        Queue.HandleMessage(new UpdateQueueMessage([]));

        WaitUntil(() => !Queue.IsOpen() && Alert == Localization.Say(LocKey.GAME_MODE_UNAVAILABLE));
        Assert.Equal(1, Server.CountOf("LEAVE_QUEUE"));
    }

    [Fact]
    public void The_queue_of_a_bracket_is_left_when_its_turn_ends()
    {
        Arrive();
        // The queue is presented directly with its parameters, without JoinQueue, since only its
        // reaction to the event's state matters.
        Queue.JoinQueueParams = new() { queueType = ELIMINATION_EVENT_2V2 };
        GameEvent cup = GameData.gameEventsMap[ELIMINATION_EVENT_2V2.GetGameEventType()];
        Menu.Present(Queue);
        cup.state = GameEventState.ELIMINATION_START_MATCH;
        InformationController.Instance.OnGameEventUpdated.Invoke();
        Assert.False(SpinnerViewController.Instance.IsOpen);

        cup.state = GameEventState.INACTIVE;
        InformationController.Instance.OnGameEventUpdated.Invoke();

        WaitUntil(() => !Queue.IsOpen());
    }

    [Fact]
    public void A_vip_votes_twice_and_only_a_vip_has_five_decks()
    {
        Arrive();
        ReachDraft();
        Draft.ChangeDeck(2);
        // Index 2 is the third deck. Refused, it must leave the selection at 0 and not merely show
        // the alert.
        Assert.Equal((Localization.Say(LocKey.NEED_VIP_FOR_EXTRA_DECKS), 0), (Alert, DeckUtils.GetSelectedDeck()));

        Server.Change(Accounts.VETERAN, new { economyInfo = new { vipSubscriptionActive = true } });
        MapVoteItem map = Draft.view.mapsPool.GetActiveItems()[0];
        map.ButtonClick_Vote();
        // One click has to count as two votes.
        WaitUntil(() => map.Votes == 2 && Me.economyInfo.vipSubscriptionActive.Value);   // the order of the two pushes may vary
        Draft.ChangeDeck(2);
        WaitUntil(() => Draft.view.deckSelectorView.deckButtons[2].IsOn);
    }

    /// <summary>
    /// The win of the day doubles and comes last, the objective's 15 before it: 70 / 2 = 35, 35 -
    /// 15 = 20, hence stops at 20, 35 and 70. Half of 31 in whole numbers is 15, which doubles to
    /// 30. A loss is counted in one go, even with the objective reached.
    /// </summary>
    [Theory]
    [InlineData(0, 70, true, true, new[] { 20, 35, 70 })]
    [InlineData(2, -5, true, false, new[] { -5 })]
    [InlineData(0, 31, false, true, new[] { 15, 30 })]
    public void Trophies_are_counted_part_by_part(int position, int points, bool finishedObjective, bool winOfDay, int[] stops)
    {
        MatchResultView result = ShowResult(new() { position = position, pointsEarned = points, finishedObjective = finishedObjective, winOfDay = winOfDay });

        Assert.Equal(stops, StopsOf(result.trophies));
    }

    [Fact]
    public void Tokens_are_counted_part_by_part()
    {
        MatchResultView result = ShowResult(new() { tokenGain = { chestTokensEarned = 120, boostTokensUsed = 40, tokenMadnessEarned = 20 } });

        // The 120 contain the extras: 120 - 40 - 20 = 60 come first, then the 40 from boost make
        // 100, then the last 20 make 120.
        Assert.Equal([60, 100, 120], StopsOf(result.tokens));
    }

    [Fact]
    public void A_training_match_brings_tokens_only()
    {
        Data.SetData(new() { gameContext = GameContext.FIXED });
        var played = new MatchResultData { pointsEarned = 30, tokenGain = { chestTokensEarned = 10 } };
        // The account is changed before the result is shown, because the view is filled from it
        // when it is presented.
        MatchResultView result = ShowResult(played, account =>
        {
            account.protocolVersion = "71";
            account.startAppVersion = "5.0.0";
        });

        Assert.True(Me.accountInfo.HasTasks);
        Assert.Equal([10], StopsOf(result.tokens));
        // The 30 points in the result must not bring up the trophy row.
        Assert.False(result.trophies.Active || result.conqueredNations.Active);
    }

    [Theory]
    [InlineData(0, false, false, LocKey.GAME_EVENT_ELIMINATION_YOU_WIN)]
    [InlineData(0, true, false, LocKey.GAME_OVER_VICTORY)]
    [InlineData(1, true, false, LocKey.GAME_EVENT_ELIMINATION_YOU_LOSE)]
    [InlineData(1, true, true, LocKey.GAME_EVENT_ELIMINATION_TEAM_FIGHTS_ON)]
    public void A_cup_is_won_in_the_final_and_lost_with_the_last_teammate(int position, bool isFinal, bool teamFightsOn, LocKey told)
    {
        // Set before the result is presented. A first place wins the round or, in the final, the
        // cup; any other place is lost only if the team doesn't fight on.
        Data.SetData(new()
        {
            gameSettings = new() { gameEventType = GameEventType.ELIMINATION_2V2 }, isFinal = isFinal, teamFightsOn = teamFightsOn,
        });
        Assert.Equal(Localization.Say(told), ShowResult(new() { position = position }).eliminationLabel.Text);
    }

    [Theory]
    [InlineData("{\"position\": ")]
    [InlineData("[]")]
    [InlineData("null")]
    public void A_result_that_cant_be_read_doesnt_stop_the_menu(string stored)
    {
        // Stored before Load so that the start flow meets it: JSON that breaks off, a value of the
        // wrong kind, and one that reads as null without an error.
        PersistentData.SetString(Variables.MATCH_RESULT_DATA, stored);
        Load();
        // Added while the start flow is still running, so that its condition reads the stored text
        // as well.
        Menu.popUps.Add<MatchResultViewController>(MenuPopUp.MATCH_RESULT, result => result.ShouldShow());

        WaitUntil(() => Menu.startFlowDone);

        // The unreadable text has to be removed too, or each later start would meet it again.
        Assert.False(PersistentData.HasKey(Variables.MATCH_RESULT_DATA));
        Assert.Empty(Stage.Errors);
    }

    private GameModeView OpenModes()
    {
        // Marks the notice about modes as already shown, so that it can't come between the panel
        // and the wait for it.
        PersistentData.SetBool(Variables.GAMEMODE_AVAILABLE_SHOWN, true);
        Menu.Home.OpenPlayPanel();
        return WaitFor<GameModeViewController>().view;
    }

    private void Join(JoinQueueParams wish)
    {
        Menu.JoinQueue(wish);
        WaitFor<InQueueViewController>();
    }

    private void ReachDraft()
    {
        // Keeps a queue that is already open, so a test can pick its own mode first and still use
        // this way to the draft.
        if (!Queue.IsOpen())
            Join(new() { queueType = EMBER_AND_OATH });
        Server.LetPass(4);
        // Waiting for the pending answer as well keeps a failure that a test sets up next from
        // hitting a request made on entering the draft.
        WaitUntil(() => Draft.IsOpen() && !WebSocketManager.Instance.IsAwaitingAnswer);
    }

    /// <summary>
    /// Lets the vote end before the deck choice, in the order of the draft. The settings are read
    /// only once the context is online.
    /// </summary>
    private GameSettings PlayDraft()
    {
        ReachDraft();
        Server.LetPass(GameData.draftMapVoteTimeInSeconds);
        Server.LetPass(GameData.draftChooseDeckTimeInSeconds);
        WaitUntil(() => Data.Instance.gameContext == GameContext.ONLINE);
        return Data.Instance.gameSettings!;
    }

    private MatchResultView ShowResult(MatchResultData result, Action<AccountInfo>? change = null)
    {
        Arrive();
        change?.Invoke(Me.accountInfo);
        // Stored after Arrive, because the start flow would otherwise use the result up before the
        // test presents it.
        PersistentData.SetObject(Variables.MATCH_RESULT_DATA, result);
        Menu.Present<MatchResultViewController>();
        return Screens.Get<MatchResultViewController>().view;
    }

    // The values at which the row stops counting for a while.
    private List<int> StopsOf(MatchRewardRow row)
    {
        List<int> seen = [];
        // Takes 60 samples 0.1 seconds apart, the first before any step, so the whole count must
        // fit into about six seconds.
        for (int step = 0; step < 60; step++, Stage.Step(1, 0.1))
            seen.Add(row.Value);
        // A value seen in at least five samples, about half a second, is a stop; the ones in
        // between pass too quickly. A count that rests at 60, 100 and 120 gives just these, in the
        // order in which they first appeared.
        return [.. seen.CountBy(value => value).Where(rest => rest.Value >= 5).Select(rest => rest.Key)];
    }
}
