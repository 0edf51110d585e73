/*
 * Follows a turn through its life on the server: planned, sealed by a commit, withdrawn, run out
 * of time or surrendered, and then played as a round. Most tests use a duel, where RECRUIT commits
 * only when the test says so, which keeps the round open as long as needed. Others push messages
 * by hand to bring the client into states that normal play reaches only by chance. What the client
 * shows is compared with Served, the server's view of the match, and Server.CountOf tells whether
 * a request was sent too often.
 */
namespace EmberAndOath.Client.Tests;

/// <summary>Rounds on the server: sending a plan, taking it back, the timer, and the end of the match.</summary>
public sealed class OnlineRoundTests : ServerMatchTest
{
    [Fact]
    public void A_match_against_hosted_computers_ends_as_on_the_server_and_keeps_its_result_for_the_menu()
    {
        Begin(QueueType.EMBER_AND_OATH, new { maxAttackRounds = 2, suddenDeath = false });
        // Read before the first round, because the end of the match adds the earned points to the
        // same field.
        int before = Me.statsInfo.points;
        for (int round = 1; round <= 2; round++)
        {
            PlayTurn();
            // After the last round there may be no round 3; the wait also ends when the game is
            // finished.
            AwaitRound(round + 1);
        }

        RunUntil(() => LastMatch.Result != null);
        AssertInStep();
        // Two rounds with one commit for each player, the computers included: 4 players give 8.
        Assert.Equal(2 * Game.Players.Count, Server.CountOf(COMMIT));
        Assert.Equal((Local.Position, before), (LastMatch.Result!.position, LastMatch.Result.previousPoints));
        Assert.Equal(before + LastMatch.Result.pointsEarned, Me.statsInfo.points);
    }

    [Fact]
    public void The_clock_stands_still_if_the_next_round_plays_before_this_one_was_shown()
    {
        Begin(QueueType.EMBER_AND_OATH);
        PlayTurn();
        // AwaitTurn would be too late here, as it waits for the end of the opening, which must
        // still be running when the next round plays.
        RunUntil(() => Game.RoundNumber == 2 && !Match.IsSimulating);
        Assert.True(Match.Opening.IsRunning);
        Match.SimulateRound(TurnTable.Plan(Game, Local, AIDifficulty.HARD));
        RunUntil(() => !Match.Opening.IsRunning);
        Assert.Equal(0, Match.Mode.OnlineTimer);
    }

    [Fact]
    public void Friends_are_told_since_when_by_the_servers_clock()
    {
        BeginDuel();
        InformationController.Instance.GameData.SetServerTime(ServerClock.Now - 4 * ServerClock.HOUR);   // this PC's clock is fast

        Enter();
        AwaitTurn();

        // A start taken from the PC's own clock would lie about four hours ahead and give a
        // negative difference, outside the range.
        Assert.InRange(ServerClock.Now - (long)InformationController.Instance.OwnPresence!.data["matchStart"]!, 0, ServerClock.MINUTE);
    }

    [Fact]
    public void A_commit_that_fails_is_sent_again_until_it_is_taken()
    {
        BeginDuel();
        Server.Refuse(COMMIT, PlayerMatchModuleResult.UNKNOWN_ERROR);
        PlayTurn();

        RunUntil(() => Eyes.Shows(Localization.Say(LocKey.SENDING_ACTIONS_ERROR)));
        AwaitCommit();

        // One commit was refused and one was taken.
        Assert.Equal(2, Server.CountOf(COMMIT));
        RunUntil(() => Eyes.All<WithdrawButton>().Any() && !Eyes.Shows(Localization.Say(LocKey.SENDING_ACTIONS_ERROR)));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_withdrawn_turn_is_open_here_and_on_the_server(bool wasTaken)
    {
        BeginDuel();
        PlayTurn();
        int planned = Match.GetTurnActionsForLocalPlayer().Count;
        // Without this wait the withdrawal is made while the commit may still be under way.
        if (wasTaken)
            AwaitCommit();

        Match.Mode.WithdrawTurn();
        Run(3);

        Assert.True(Match.CanMakeActions(Local));
        // Only the end of the turn is taken out; a plan of 6 actions keeps its 5 orders.
        Assert.Equal(planned - 1, Match.GetTurnActionsForLocalPlayer().Count);
        Assert.Contains(Local.UserId, Served.awaited);
    }

    [Fact]
    public void In_the_open_list_a_sealed_order_has_no_buttons_until_the_turn_is_taken_back()
    {
        BeginDuel();
        Match.PlayAction(new PlaceTroopAction(Local.UserId, Local.NationsOwnedIds[0], 1));
        Match.turnActionListViewController.Show();
        Match.turnActionListViewController.HighlightAction(Match.GetTurnActionsForLocalPlayer()[0]);
        Run(1);
        CheckButtons(4);
        Match.EndTurn(Local);
        AwaitCommit();
        CheckButtons(0);

        Match.Mode.WithdrawTurn();
        Run(3);
        CheckButtons(4);

        // Single also demands that the list shows exactly one item, so the end of the turn must
        // not appear as a second one.
        void CheckButtons(int count) => Assert.Equal(count, Eyes.All<EmberButton>(Eyes.All<PlayerActionListItem>().Single()).Count());
    }

    [Fact]
    public void A_second_click_on_the_seal_does_not_open_the_turn_again()
    {
        BeginDuel();
        PlayTurn();
        RunUntil(() => Eyes.All<WithdrawButton>().Any());
        Button withdraw = Eyes.All<WithdrawButton>().Single().button;

        // The button has only just appeared, so this click is taken for the second half of a
        // double click on the seal. After one more second the same click must work.
        withdraw.onClick.Invoke();
        Run(1);
        Assert.False(Match.CanMakeActions(Local));

        withdraw.onClick.Invoke();
        RunUntil(() => Match.CanMakeActions(Local));
    }

    [Fact]
    public void A_withdrawal_whose_answer_is_lost_leaves_the_turn_sealed_here_and_on_the_server()
    {
        BeginDuel(new { turnDuration = 600 });
        PlayTurn();
        AwaitCommit();
        Server.LoseAnswer("CANCEL_ROUND_ACTIONS");

        Match.Mode.WithdrawTurn();
        // The server has to have carried out the withdrawal before the clock is let go, so that
        // only its answer is missing.
        RunUntil(() => Served.awaited.Contains(Local.UserId));
        // RunUntil holds the clock while an answer is awaited, so without this the client would
        // not get to the alert about the lost one.
        LetsAnswersBeLate = true;
        RunUntil(() => Alert != null);
        LetsAnswersBeLate = false;

        // The server is waiting for this player again, so this passes only after the client has
        // sent its sealed plan once more.
        AwaitCommit();
        Assert.Equal((false, 1), (Match.CanMakeActions(Local), Game.RoundNumber));
    }

    [Theory]
    [InlineData("time")]
    [InlineData("surrender")]
    public void However_a_turn_is_sealed_its_seal_and_the_shade_of_its_tool_leave(string way)
    {
        SettingsController.DarkUnselectableTerritories = true;
        BeginDuel(new { turnDuration = 600 });
        // Places all reinforcements at once, so that the tool for ending the turn is shown before
        // the turn is sealed.
        Match.PlayAction(new PlaceTroopAction(Local.UserId, Local.NationsOwnedIds[0], PlayerUtils.GetReinforcements(Game, [], Local.UserId)));
        Run(1);
        Assert.True(Match.endTurnButton.IsActiveAndEnabled);

        if (way == "time")
            Push(new TurnTimerTickMessage(MatchId, 0));
        else
            Match.Mode.Surrender(Local);
        Stage.Step(4, 0.1);

        Assert.False(Match.endTurnButton.IsActiveAndEnabled);
        // A light value of 1 means no shade, although the setting that darkens territories is on.
        Assert.All(Match.mapViewController.nationViewControllers, view => Assert.Equal(1, view!.GetLightValue()));
    }

    [Fact]
    public void When_the_time_runs_out_the_plan_is_committed_and_the_absent_one_is_named()
    {
        BeginDuel(new { turnDuration = 20 });
        Match.PlayAction(new PlaceTroopAction(Local.UserId, Local.NationsOwnedIds[0], 2));

        Push(new TurnTimerTickMessage(MatchId, 0));
        Stage.Step();
        Assert.False(Match.CanMakeActions(Local));
        RunUntil(() => Eyes.All<WaitingForPlayerItem>().Count() == 1);
        // RECRUIT does not commit in this test, so the round is played only when the server's own
        // time is up.
        AwaitRound(2);

        Assert.Contains("PLACE_TROOP_ACTION", Served.rounds.Single());
        Assert.Equal(1, Server.CountOf(COMMIT));
        Assert.Empty(Eyes.All<WaitingForPlayersView>());
        AssertInStep();
    }

    [Theory]
    [InlineData("selectCards", "SELECT_CARDS_ACTION")]
    [InlineData("selectNations", "SELECT_NATION_ACTION")]
    public void Who_lets_the_time_run_out_has_the_choice_made_for_him(string rule, string choice)
    {
        // The name of the rule is known only at run time, so a dictionary takes the place of the
        // anonymous objects used elsewhere.
        BeginDuel(new Dictionary<string, bool> { [rule] = true });
        Server.CommitFor(Accounts.RECRUIT);

        Push(new TurnTimerTickMessage(MatchId, 1));
        RunUntil(() => Served.rounds.Count == 1);

        // Splitting gives one part more than there are matches: two choices, one for each player
        // of the duel, make 3 parts, and 3 - 1 = 2.
        Assert.Equal(2, Served.rounds[0].Split(choice).Length - 1);
        Assert.Equal(1, Server.CountOf(COMMIT));
    }

    [Theory]
    [InlineData("planning", 1)]
    [InlineData("sealed", 1)]
    [InlineData("playing", 2)]
    public void A_surrender_reaches_the_server_at_any_moment(string moment, int roundOfSurrender)
    {
        BeginDuel();
        if (moment != "planning")
        {
            PlayTurn();
            AwaitCommit();
        }

        if (moment == "playing")
        {
            Server.CommitFor(Accounts.RECRUIT);
            RunUntil(() => Match.IsSimulating);
        }

        Match.Mode.Surrender(Local);
        RunUntil(() => LastMatch.Result != null);
        // The round may still be waiting for RECRUIT, and the game can finish only when it is
        // played.
        Server.CommitFor(Accounts.RECRUIT);
        RunUntil(() => Game.Finished);

        Assert.Equal((1, LostReason.LOST_REASON_SURRENDERED), (LastMatch.Result!.position, Local.LostReason));
        // A surrender while round 1 plays is too late for that round and takes effect in round 2.
        Assert.Equal(roundOfSurrender, Served.rounds.Count);
        Assert.Empty(Stage.Errors);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_command_centre_is_chosen_only_for_who_has_planned_none(bool hasPlanned)
    {
        BeginDuel(new { withCommandCenter = true });
        Game.RoundType = RoundType.COMMAND_CENTER_SELECTION;
        List<Nation> own = Game.Map.Nations.FindAll(nation => nation.Owner == Local);
        if (hasPlanned)
            Match.PlayAction(new SetCommandCenterAction(Local.UserId, own[^1].NationId));

        Push(new TurnTimerTickMessage(MatchId, 0));
        RunUntil(() => !Match.CanMakeActions(Local));

        // The planned centre is the last own territory and the default is the first, so the two
        // cases can be told apart. Single fails if a default is added to a planned one.
        Assert.Equal(own[hasPlanned ? ^1 : 0].NationId, Match.GetTurnActionsForLocalPlayer().OfType<SetCommandCenterAction>().Single().nationId);
    }

    [Fact]
    public void The_timer_is_explained_to_who_has_not_won_yet()
    {
        int[] none = [0, 0];
        // Changed before BeginDuel connects, so the client receives the account already without
        // victories.
        Server.Change(Accounts.VETERAN, new { statsInfo = new { battlePositions = none, teamBattlePositions = none, soloBattlePositions = none } });

        BeginDuel(new { maxAttackRounds = 10 });

        Stage.Read(LocKey.TURN_TIME_DESCRIPTION);
    }

    [Fact]
    public void A_commit_for_a_match_that_is_over_leads_out_of_it()
    {
        BeginDuel();
        Server.Refuse(COMMIT, PlayerMatchModuleResult.NOT_IN_MATCH);
        PlayTurn();
        RunUntil(() => Alert == Localization.Say(LocKey.MATCH_ALREADY_FINISHED));

        Stage.Press(LocKey.OK);

        RunUntil(() => Server.CountOf("JOIN_NO_MANS_LAND") == 1);
        // This refusal is final: unlike after an unknown error, the commit is not sent again.
        Assert.Equal(1, Server.CountOf(COMMIT));
    }

    [Fact]
    public void A_round_is_never_played_twice_nor_one_of_another_match()
    {
        BeginDuel();
        PlayTurn();
        Server.CommitFor(Accounts.RECRUIT);
        RunUntil(() => Match.IsSimulating);

        Push(new SimulateRoundMessage(MatchId, 1, Served.rounds[0]));
        // The round number would fit as the next one, so only the match id can keep this round
        // out.
        Push(new SimulateRoundMessage(MatchId + 1, 2, Served.rounds[0]));
        AwaitRound(2);

        Assert.Single(Match.MatchActions);
        AssertInStep();
    }

    [Fact]
    public void An_event_gets_its_points_under_their_own_name_and_a_friendly_match_leaves_no_result()
    {
        BeginDuel();
        Game.gameSettings.gameEventType = GameEventType.TOURNAMENT;
        Push(new GameOverMessage(MatchId, new() { pointsEarned = 30 }));
        // The 30 points move to the tournament's own field, and the ordinary points read 0.
        Assert.Equal((0, 30), (LastMatch.Result!.pointsEarned, LastMatch.Result.tournamentEventPointsEarned));

        Game.gameSettings.gameEventType = GameEventType.NONE;
        Game.gameSettings.ranked = false;
        Push(new GameOverMessage(MatchId, new()));
        // The result of the first message must be gone too, not just left unchanged.
        Assert.Null(LastMatch.Result);
    }

    [Fact]
    public void Computers_plan_only_where_the_server_says()
    {
        Begin(QueueType.EMBER_AND_OATH);
        PlayTurn();
        RunUntil(() => Match.IsSimulating);

        // Sent while round 1 still plays, so the client knows before round 2 opens that another
        // one plans for the computers.
        Push(new HandleBotMessage(MatchId, botControllerId: 1));
        AwaitRound(2);
        Run(8);
        // After 8 seconds neither the local player nor a computer has committed, so the server
        // awaits everyone who is alive.
        Assert.Equal(Game.GetPlayersAlive().Count, Served.awaited.Count);

        Push(new HandleBotMessage(MatchId, Local.UserId));
        // The computers' commits arrive, and only the local player is still awaited.
        RunUntil(() => Served.awaited.Count == 1);
    }
}
