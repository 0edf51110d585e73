/*
 * Cuts the connection, or stops the server, at chosen moments of a match and checks that the
 * client recovers. Recovery is mostly recognised by the Game object: a resync replaces it, so a
 * test keeps the old reference and waits until Game differs. CutLink does this by itself, while
 * Server.CutLink only cuts and is used where something else must happen before the new state
 * arrives, or where none will. Most tests end with AssertInStep, which compares the client's state
 * with the server's.
 */
namespace EmberAndOath.Client.Tests;

/// <summary>Whenever the connection is lost, the match goes on from the server's state, and no plan that was sent is lost.</summary>
public sealed class LostLinkTests : ServerMatchTest
{
    [Fact]
    public void A_plan_outlasts_a_cut_and_the_computers_go_on()
    {
        Begin(QueueType.EMBER_AND_OATH);
        var placement = new PlaceTroopAction(Local.UserId, Local.NationsOwnedIds[0], 2);
        Match.PlayAction(placement);

        CutLink();

        // CutLink has returned, so Game is already the new state and the plan is checked after the
        // resync, not before it.
        Assert.Equal([placement], Match.GetTurnActionsForLocalPlayer());
        RunUntil(() => Eyes.Shows(Localization.Say(LocKey.RESYNC_NOTIFICATION)));
        Match.PlayAction(new EndTurnAction(Local.UserId, false));
        AwaitRound(2);
        AssertInStep();
    }

    [Fact]
    public void Who_shall_plan_for_the_computers_does_so_even_if_he_learns_it_before_the_new_state()
    {
        Begin(QueueType.EMBER_AND_OATH);
        // Must be set before the cut, because the cut itself sets off the resync request that this
        // applies to.
        Server.Overtake("GET_RESYNC");
        CutLink();

        PlayTurn();
        AwaitRound(2);
        AwaitTurn();

        AssertPlansForComputers();
    }

    [Fact]
    public void So_he_does_if_his_commit_comes_too_late_and_brings_the_new_state()
    {
        Begin(QueueType.EMBER_AND_OATH);
        string firstRound = Game.Write();
        PlayTurn();
        AwaitRound(2);
        Enter();
        // Puts the client back into round 1 while the server is in round 2, so the commit of the
        // next PlayTurn comes too late and its answer has to bring the present state.
        Match.ApplyResync(firstRound, null, showMessage: false);
        Server.Overtake(COMMIT);
        PlayTurn();
        AwaitRound(2);
        AwaitTurn();

        AssertPlansForComputers();
    }

    [Fact]
    public void Who_surrenders_and_loses_the_link_before_he_has_read_the_notice_still_sees_his_result()
    {
        Begin(QueueType.EMBER_AND_OATH);
        Match.ButtonClick_Settings();
        Match.gameMenuViewController.ButtonClick_Surrender();
        Stage.Press(LocKey.YES);
        RunUntil(Match.playerLostViewController.IsOpen);

        CutLink();

        RunUntil(() => Match.playerLostViewController.IsOpen() || Match.gameOverViewController.IsOpen());
        // The notice may or may not survive the resync. Both are accepted, but if it is open it
        // has to be dismissed before the result can show.
        if (Match.playerLostViewController.IsOpen())
            Match.playerLostViewController.HandleNavigationBack();
        RunUntil(Match.gameOverViewController.IsOpen);
        // The result is the local player's own; the match itself is still going on among the
        // computers.
        Assert.False(Game.Finished);
    }

    [Fact]
    public void Who_leaves_because_the_server_is_gone_is_asked_later_whether_to_return()
    {
        Begin(QueueType.EMBER_AND_OATH);
        // The menu has to be reached while the server is still away, since leaving during an
        // outage must not count as declining the match.
        using (new Outage(Server))
        {
            RunUntil(() => !ConnectionManager.Instance.IsConnected);
            Match.GoToMenu();
        }

        Assert.False(PersistentData.HasKey(Variables.DECLINED_MATCH));
    }

    [Theory]
    [InlineData("before")]
    [InlineData("at")]
    [InlineData("after")]
    public void A_commit_is_played_once_wherever_it_is_cut(string moment)
    {
        BeginDuel();
        // This cut is armed before the turn is played, because PlayTurn is what sets off the
        // commit.
        if (moment == "at")
            Server.CutLinkAt(COMMIT);
        // Taken before PlayTurn, so that a replacement of Game is noticed wherever the cut falls.
        Game before = Game;
        PlayTurn();
        int planned = Match.GetTurnActionsForLocalPlayer().Count;
        if (moment == "after")
            AwaitCommit();
        if (moment != "at")
            CutLink();
        RunUntil(() => Game != before);

        AwaitCommit();
        RunUntil(() => Eyes.All<WithdrawButton>().Any());
        Server.CommitFor(Accounts.RECRUIT);
        AwaitRound(2);

        List<PlayerAction> played = RulesJson.Read<List<PlayerAction>>(Served.rounds.Single());
        // Reinforcement entries are left out, as they are not part of the count taken from the
        // plan. A plan of 5 actions must be found as 5; a commit played twice would give 10.
        Assert.Equal(planned, played.Count(action => action.UserId == Local.UserId && action is not PrepareReinforcementsAction));
        AssertInStep();
    }

    [Fact]
    public void A_cut_in_the_last_round_still_brings_the_end_and_its_result()
    {
        BeginDuel(new { maxAttackRounds = 1, suddenDeath = false });
        PlayTurn();
        AwaitCommit();

        // Does not wait for the resync as the helper would, so the last round can end on the
        // server before the client has its new state.
        Server.CutLink(Accounts.VETERAN);
        Server.CommitFor(Accounts.RECRUIT);
        RunUntil(() => Match.gameOverViewController.IsOpen() && LastMatch.Result != null);

        AssertInStep();
    }

    [Fact]
    public void A_cut_while_a_round_plays_leads_to_the_next_one_with_its_time()
    {
        BeginDuel();
        PlayTurn();
        Server.CommitFor(Accounts.RECRUIT);
        // The first placement has been carried out by now, so the cut falls into the middle of the
        // round's replay.
        RunUntil(() => Game.LastAction is PlaceTroopAction);

        CutLink();
        AwaitTurn();

        // Both bounds are allowed: the new turn must have at least 60 seconds left and no more
        // than a full turn.
        Assert.InRange(Match.Mode.OnlineTimer, 60, Game.gameSettings.turnDuration);
        AssertInStep();
    }

    [Fact]
    public void A_commit_for_a_round_that_is_over_brings_the_present_state()
    {
        BeginDuel();
        string firstRound = Game.Write();
        PlayTurn();
        Server.CommitFor(Accounts.RECRUIT);
        AwaitRound(2);
        Enter();
        // The client now believes in round 1 although the server has played it. PlayTurn plans
        // that round again, and AwaitRound(2) can only be met if the refused commit brings the
        // newer state.
        Match.ApplyResync(firstRound, null, showMessage: false);

        PlayTurn();
        AwaitRound(2);

        Assert.True(Match.CanMakeActions(Local));
        AssertInStep();
    }

    [Fact]
    public void Who_comes_back_finds_his_sealed_turn_and_can_open_it()
    {
        BeginDuel();
        PlayTurn();
        AwaitCommit();

        Enter();
        RunUntil(() => Eyes.All<WithdrawButton>().Any());
        Match.Mode.WithdrawTurn();
        RunUntil(() => Match.CanMakeActions(Local));

        // The scene is a new one, so the plan has reached it through the turnActionsJson that
        // Enter hands over.
        Assert.Contains(Match.GetTurnActionsForLocalPlayer(), action => action is PlaceTroopAction);
    }

    [Fact]
    public void What_happened_while_the_match_was_loading_without_a_link_is_caught_up_with()
    {
        BeginDuel();
        PlayTurn();
        AwaitCommit();

        Enter(whileLoading: () =>
        {
            // The state for the scene was fetched under this link number. Waiting for a higher one
            // makes sure that the client has reconnected before the scene loads, so the state is
            // outdated by then.
            int link = ConnectionManager.Instance.LinkNumber;
            Server.CutLink(Accounts.VETERAN);
            Server.CommitFor(Accounts.RECRUIT);
            RunUntil(() => ConnectionManager.Instance.LinkNumber > link);
        });
        AwaitRound(2);
        AwaitTurn();

        Assert.True(Match.Mode.OnlineTimer > 0);
        AssertInStep();
    }

    [Fact]
    public void A_round_with_an_action_that_only_a_newer_version_knows_is_skipped()
    {
        BeginDuel();
        PlayTurn();
        AwaitCommit();
        Game before = Game;

        // The unknown type comes once beside a known action and once alone. The server itself is
        // still in round 1, so the client has to drop the pushed round and fetch the state, after
        // which the real round can be played.
        Push(new CommitRoundActionsMessage(MatchId, 1, Other.UserId, "[{ type: 'NEW_ACTION' }, { type: 'END_TURN_ACTION' }]"));
        Push(new SimulateRoundMessage(MatchId, 1, "[{ type: 'NEW_ACTION' }]"));
        RunUntil(() => Game != before);

        Server.CommitFor(Accounts.RECRUIT);
        AwaitRound(2);
        AssertInStep();
    }

    [Fact]
    public void The_alert_of_a_refused_resync_goes_when_a_later_one_succeeds()
    {
        BeginDuel();
        Server.Refuse("GET_RESYNC", PlayerMatchModuleResult.UNKNOWN_ERROR);
        // The helper would wait in vain here, as a refused resync does not replace Game.
        Server.CutLink(Accounts.VETERAN);
        RunUntil(() => Alert != null);

        CutLink();

        RunUntil(() => Alert == null);
    }

    [Fact]
    public void A_match_goes_on_by_itself_when_the_server_is_back()
    {
        BeginDuel();
        Game before = Game;
        using (new Outage(Server))
        {
            RunUntil(() => Alert != null);
        }

        RunUntil(() => Game != before && Alert == null && Scenes.FindFirst<LostConnectionView>() == null);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Who_gives_up_on_a_server_that_is_gone_is_asked_and_may_think_again(bool leaves)
    {
        BeginDuel();
        Game before = Game;
        using (new Outage(Server))
        {
            // Only the beginning is compared, as more text may follow, and the comparison with
            // true covers the time when no alert is open.
            RunUntil(() => Alert?.StartsWith(Localization.Say(LocKey.ERROR_CONNECTION_FAILED), StringComparison.Ordinal) == true);
            Stage.Press(LocKey.CANCEL, within: Scenes.FindFirst<AlertView>());
        }

        // The server is back at this point, so the question has to outlast the outage, and either
        // answer finds a server to talk to.
        Stage.Press(leaves ? LocKey.YES : LocKey.NO);

        RunUntil(() => leaves ? MenuViewController.Current is { Home: not null } : Game != before);
        RunUntil(() => Scenes.FindFirst<LostConnectionView>() == null && Alert == null);
    }

    [Theory]
    [InlineData(PlayerMatchModuleResult.INVALID_DATA, LocKey.MATCH_ALREADY_FINISHED)]
    [InlineData(PlayerMatchModuleResult.UNKNOWN_ERROR, LocKey.RESYNC_ERROR)]
    public void A_refused_resync_says_why_and_names_the_match(PlayerMatchModuleResult refusal, LocKey reason)
    {
        BeginDuel();
        Server.Refuse("GET_RESYNC", refusal);

        Server.CutLink(Accounts.VETERAN);
        RunUntil(() => Alert != null);

        Assert.StartsWith(Localization.Say(reason), Alert);
        // The match is named by its encoded id, not by the plain number.
        Assert.Contains(Constants.matchIdHash.EncodeLong(MatchId), Alert);
    }

    /// <summary>
    /// Needs an open turn in round 2. One commit must arrive for each player, the local one
    /// included: with 4 players and 4 commits before, the count has to reach 8.
    /// </summary>
    private void AssertPlansForComputers()
    {
        int before = Server.CountOf(COMMIT);
        PlayTurn();
        AwaitRound(3);

        Assert.Equal(before + Game.Players.Count, Server.CountOf(COMMIT));
        AssertInStep();
    }
}
