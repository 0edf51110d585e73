/*
 * Checks what ApplyResync keeps and what it clears away when a written state replaces the running
 * game. The constructor opens a match with one human player and waits for his turn; tests that
 * need another beginning leave it and begin again with their own settings or state. A test brings
 * the match into some situation, resyncs without a message and looks at the views again, often
 * after some steps in which leftovers would show. A resync creates a new Game, so players and
 * territories have to be fetched again from stage.Game afterwards.
 */
namespace EmberAndOath.Client.Tests;

/// <summary>A resync can replace the state of the match at any moment.</summary>
public sealed class ResyncTests : IDisposable
{
    private readonly MatchStage stage;

    public ResyncTests()
    {
        GameSettings settings = WatchedMatch.CreateSettings(MapType.CLASSIC_WORLD);
        settings.slotInfos[0].slotState = SlotState.HUMAN;
        stage = new MatchStage(settings);
        Assert.True(stage.Hand.WaitForTurn());
    }

    private GameViewController Match => stage.Match;

    public void Dispose() => stage.Dispose();

    [Fact]
    public void Within_the_same_round_the_local_player_keeps_his_plan()
    {
        var placement = new PlaceTroopAction(1, stage.Game.GetLocalPlayer()!.NationsOwnedIds[0], 2);
        Match.PlayAction(placement);
        Game before = stage.Game;

        Match.ApplyResync(before.Write(), null, showMessage: false);

        Assert.NotSame(before, stage.Game);
        Assert.Equal([placement], Match.GetTurnActionsForLocalPlayer());
        // The computer players must have moved on to the players of the new game; holding on to
        // the old ones would let them plan for a game that is gone.
        Assert.All(Match.CpuPlayerControllers, computer => Assert.Contains(computer.Player, stage.Game.Players));
        Assert.IsType<PlaceTroopTool>(Match.ActiveTool);
        Assert.Empty(stage.Errors);
    }

    [Fact]
    public void A_round_that_is_playing_leaves_no_trace_in_the_new_state()
    {
        SettingsController.ShowRoundActionList = true;
        // Taken before the turn ends, so the resync below goes back to planning from the middle of
        // the playback.
        string state = stage.Game.Write();
        Match.PlayAction(new EndTurnAction(1, false));
        stage.StepUntil(() => stage.Game.LastAction is PlaceTroopAction);
        Assert.True(Match.roundSimulationView.IsOpen());

        Match.ApplyResync(state, null, showMessage: false);
        // Gives the interrupted round time to go on if anything of it is left. A single order
        // played late would change the state compared below.
        stage.Step(40);

        Assert.False(Match.roundSimulationView.IsOpen());
        Assert.Equal(state, stage.Game.Write());
        Assert.True(Match.CanMakeActions(stage.Game.GetLocalPlayer()!));
        Assert.Empty(stage.Errors);
    }

    [Fact]
    public void Who_was_just_being_told_that_he_has_lost_still_sees_his_result_and_sees_it_once()
    {
        Player player = stage.Game.GetLocalPlayer()!;
        player.SetPlayerLost(LostReason.LOST_REASON_KILLED);
        Match.Ending.OnLost(player, -1);
        // The loss is being told at this point, but the result isn't open yet. The resync closes
        // in between the two.
        stage.StepUntil(Match.playerLostViewController.IsOpen);

        Match.ApplyResync(stage.Game.Write(), null, showMessage: false);
        stage.StepUntil(Match.gameOverViewController.IsOpen, steps: 40);

        // The result has now been seen and closed, so a second resync with the same loss mustn't
        // open it again.
        Match.gameOverViewController.ButtonClick_Spectate();
        stage.StepUntil(() => !Match.gameOverViewController.IsOpen(), steps: 40);
        Match.ApplyResync(stage.Game.Write(), null, showMessage: false);
        stage.Step(10);
        Assert.False(Match.gameOverViewController.IsOpen());
        Assert.Empty(stage.Errors);
    }

    [Fact]
    public void Who_comes_back_to_watch_the_match_that_he_has_lost_isnt_shown_his_result_again()
    {
        GameSettings settings = stage.Game.gameSettings;
        // The loss is already in the state with which the new match begins. In the test before, it
        // happens while the match is on the screen, and there the result is still owed.
        stage.Game.GetLocalPlayer()!.SetPlayerLost(LostReason.LOST_REASON_KILLED);
        string state = stage.Game.Write();
        stage.Leave();
        stage.Begin(settings, gameJson: state);
        stage.Step(10);

        Match.ApplyResync(state, null, showMessage: false);
        stage.Step(10);

        Assert.False(Match.gameOverViewController.IsOpen());
    }

    [Fact]
    public void A_continent_that_a_hint_points_out_is_no_longer_marked_afterwards()
    {
        SettingsController.GameAssistance = true;
        OnboardingHintViewController hints = Match.onboardingHintViewController;
        hints.PrepareHints();
        // A hint need not be about a continent, so the button is pressed again on each step until
        // one marks a continent.
        stage.StepUntil(() =>
        {
            hints.ButtonClick_ShowHint();
            return HasMark();
        }, steps: 200);

        Match.ApplyResync(stage.Game.Write(), null, showMessage: false);
        stage.Step(10);

        Assert.False(HasMark());
        Assert.Empty(stage.Errors);

        // The view of a continent's bonus may be missing or inactive; just an active one counts as
        // a mark.
        bool HasMark() =>
            Match.mapViewController.continentViewControllers.Any(view => view.continentBonusInfoView is { SceneObject.ActiveInHierarchy: true });
    }

    [Fact]
    public void Marks_on_the_map_have_their_size_again_if_a_mission_was_open()
    {
        float before = SizeOfMarks();
        Match.Ending.PresentGameOver();
        stage.StepUntil(Match.gameOverViewController.IsOpen);
        Match.gameOverViewController.ShowObjective(stage.Game.Players[1]);
        // Waits until the mission has really changed the size, as otherwise the resync would have
        // nothing to restore.
        stage.StepUntil(() => SizeOfMarks() != before);

        Match.ApplyResync(stage.Game.Write(), null, showMessage: false);

        // Checked without a step, so the size must be back as soon as ApplyResync returns.
        Assert.Equal(before, SizeOfMarks());

        float SizeOfMarks() => Match.mapViewController.SceneObject.GetAllBelow<ScreenSized>().Max(mark => mark.Transform.LocalScale.X);
    }

    [Fact]
    public void The_general_announces_the_last_round_even_if_a_resync_interrupts_its_opening()
    {
        GameSettings settings = stage.Game.gameSettings;
        // Makes the round of the written state the last one, so that its opening has something to
        // announce.
        stage.Game.AttackRoundNumber = settings.maxAttackRounds;
        string state = stage.Game.Write();
        stage.Leave();
        stage.Begin(settings, gameJson: state);
        // The resync must fall into the opening, or the test would show nothing about an
        // interruption.
        Assert.True(Match.Opening.IsRunning);

        Match.ApplyResync(state, null, showMessage: false);

        stage.StepUntil(() => Eyes.Shows(Localization.Say(LocKey.ROUND_LIMIT_LAST_ROUND)), steps: 40);
        // The announcement is through from here on. The general is hidden, so that he would be
        // visible below only if the second resync made him speak again.
        stage.StepUntil(() => !Match.IsPresentingModal() && !Match.Opening.IsRunning);
        GeneralViewController.Instance.Hide();
        Match.ApplyResync(state, null, showMessage: false);
        stage.Step(10);
        Assert.False(GeneralViewController.Instance.IsVisible());
    }

    [Fact]
    public void Cards_that_were_being_dealt_to_others_dont_stay_before_the_map()
    {
        stage.Leave();
        GameSettings settings = WatchedMatch.CreateSettings(MapType.CLASSIC_WORLD);
        // Two slots are enough for the draft. None of them is made human here, so the cards are
        // dealt to others.
        settings.slotInfos = settings.slotInfos[..2];
        settings.selectCards = true;
        stage.Begin(settings);
        stage.StepUntil(Match.cardDraftViewController.IsOpen);

        Match.ApplyResync(Match.GameJsonAtBeginningOfTurn, null, showMessage: false);
        stage.Step(10);

        Assert.False(Match.cardDraftViewController.IsOpen());
        Assert.Empty(stage.Errors);
    }
}
