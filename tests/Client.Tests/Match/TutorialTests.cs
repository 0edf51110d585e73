/*
 * Plays the guided match step by step and checks that its tools, its hand and its dialogs follow
 * the current step. Begin loads the built-in lesson and runs either its own steps or a short list
 * made for the test; ReadOnUntil then moves on to a given kind of step, and Tap sends a nation to
 * the active tool. What the player has planned is read from Planned. Dispose ends each test by
 * demanding that the stage has logged no errors.
 */
namespace EmberAndOath.Client.Tests;

/// <summary>The steps of the tutorial match, and the tools that accept only what a step asks for.</summary>
public sealed class TutorialTests : IDisposable
{
    /// <summary>
    /// Nation ids of the map that the lesson is played on. Tests also rely on who owns them at the
    /// start, so a different saved lesson may need other ids.
    /// </summary>
    private const int WEST_AUSTRALIA = 8, BRAZIL = 25, CONGO = 37, SOUTH_AFRICA = 38, ALGERIA = 40, ETHIOPIA = 42;

    private readonly MatchStage stage = new();

    /// <summary>
    /// The cast holds only for a match begun in the tutorial context, so this can be read only
    /// after Begin has started one.
    /// </summary>
    private TutorialViewController Tutorial => ((GuidedMatch)stage.Match.Mode).tutorialViewController;

    private List<PlayerAction> Planned => stage.Match.GetTurnActionsForLocalPlayer();

    public void Dispose()
    {
        // The using block disposes the stage even if the assertion in it fails, so a failed test
        // leaves no stage behind.
        using (stage)
            Assert.Empty(stage.Errors);
    }

    [Fact]
    public void The_map_takes_only_what_the_step_asks_for()
    {
        Begin();
        stage.StepUntil(GeneralViewController.Instance.IsVisible);
        // The refresh while a text is open must not bring back a tool that takes the tap below.
        stage.Match.UpdateUserInterface();
        Tap(BRAZIL);
        Assert.Empty(Planned);

        ReadOnUntil<TutorialPlaceTroopNode>();
        Tap(SOUTH_AFRICA);
        Assert.Empty(Planned);
        // More taps than the step needs: they end in one single order of 8 troops, so further taps
        // are ignored and no second order appears.
        for (int taps = 0; taps < 10; taps++)
            Tap(BRAZIL);
        Assert.True(Planned is [PlaceTroopAction { targetNationId: BRAZIL, troops: 8 }]);

        ReadOnUntil<TutorialAttackNode>();
        // Neither ending the turn nor changing the plan may be on offer, or the player could leave
        // the path of the lesson.
        Assert.False(stage.Match.OffersEndTurn || stage.Match.Mode.AllowsChangingPlan);
        Tap(SOUTH_AFRICA);
        Tap(BRAZIL);
        // A tap beside all nations would normally be a way to drop a choice; here the start that
        // the step demands has to stay chosen.
        stage.Match.ActiveTool!.OnTap(null);
        Assert.Equal(BRAZIL, Tutorial.attackOrTransferTutorialTool.NationFrom?.NationId);
    }

    [Fact]
    public void A_step_takes_up_its_tool_again_after_a_look_at_the_mission()
    {
        Begin(new TutorialUnlockCard { cardType = CardType.AIR_RAID }, new TutorialUseAirStrikeNode { nationId = CONGO });
        // Gives just the energy that the card costs, so a lack of it cannot be what keeps the card
        // from being played.
        stage.Hand.Player.Energy = CardType.AIR_RAID.GetEnergyCost();
        ReadOnUntil<TutorialUseAirStrikeNode>();
        // Opening the mission and going back takes the tool away from the step, which must then be
        // set on it again within five frames.
        stage.Match.ButtonClick_Objective();
        stage.Match.ViewNormalMode();

        stage.StepUntil(() => Tutorial.airStrikeTutorialTool.Step != null, steps: 5);
        Tap(CONGO);
        Assert.IsType<AirRaidAction>(Assert.Single(Planned));
    }

    [Fact]
    public void The_hand_leaves_the_map_while_a_dialog_covers_it()
    {
        Begin();
        ReadOnUntil<TutorialPlaceTroopNode>();
        stage.Match.ButtonClick_Settings();
        stage.StepUntil(() => !HandIndicatorViewController.Instance.IsOpen(), steps: 20);

        stage.Match.gameMenuViewController.Close();
        // Once the menu is closed the hand has to return, since ReadOnUntil waits for an open hand
        // as well as for the step.
        ReadOnUntil<TutorialPlaceTroopNode>();
    }

    [Fact]
    public void The_hand_does_not_point_at_a_panel_that_is_closing()
    {
        Begin(new TutorialFocusCamera { nationId = BRAZIL });
        StartTurnViewController panel = stage.Match.startTurnViewController;
        panel.Show(stage.Hand.Player);
        stage.Step(11);   // in the next frame, the hand would appear
        panel.Dismiss();
        stage.StepUntil(() => !panel.IsOpen);
        Assert.False(HandIndicatorViewController.Instance.IsOpen());
    }

    [Fact]
    public void Steps_that_cannot_be_taken_are_left_out_and_the_back_key_returns_with_the_last()
    {
        Begin(new TutorialAttackNode { attackFrom = CONGO, attackTo = ALGERIA }, new TutorialSelectCardNode { cardType = CardType.REINFORCEMENTS },
            new TutorialUseReinforcementsNode(), new TutorialStartTurnNode(), new EndTutorial());
        // While steps remain, the back key belongs to the tutorial; after the last one it must
        // fall to the match again.
        Assert.Same(Tutorial, UIFocusController.Instance.GetLastNavigatable());

        // Nobody taps anything here, so the list can only run empty if the steps end or are
        // skipped by themselves.
        stage.StepUntil(() => Tutorial.PeekTutorialNode() is null, steps: 100);
        Assert.Same(stage.Match, UIFocusController.Instance.GetLastNavigatable());
        Assert.IsType<PlaceTroopTool>(stage.Match.ActiveTool);
    }

    [Fact]
    public void An_attack_without_the_wheel_is_planned_with_the_troops_and_losses_of_its_step()
    {
        Begin(new TutorialAttackNode { attackFrom = WEST_AUSTRALIA, troops = 2, allowTroopSelection = false, attackersLost = 2, defendersLot = 1 },
            new TutorialAiEndTurnNode { userId = -1 }, new TutorialAutoEndTurn());
        // Without their controllers, the computer players add no orders of their own that could
        // alter the troop numbers checked below.
        stage.Match.CpuPlayerControllers.ForEach(computer => computer.Disable());
        ReadOnUntil<TutorialAttackNode>();
        Tap(WEST_AUSTRALIA);
        Tap(WEST_AUSTRALIA + 1);

        // No wheel is confirmed before this: the two taps alone have to make the plan, and the
        // step after next ends the turn.
        stage.StepUntil(() => stage.Game.RoundNumber == 2);
        // The step fixes the losses, 2 for the attacker and 1 for the defender, so the troops
        // after the round can be stated exactly.
        Assert.Equal([2, 1], stage.Game.Map.GetNations([WEST_AUSTRALIA, WEST_AUSTRALIA + 1]).Select(nation => nation.Troops));
    }

    [Fact]
    public void Steps_that_leave_the_way_open_end_when_the_player_has_found_it()
    {
        Begin(new GiveCardsNode { initialCards = [new(CardType.MEDIC, cooldown: 2)] }, new TutorialFocusCamera { nationId = BRAZIL },
            new SetCutout(), new SetCutout { visible = false }, new TutorialObjectiveNode(), new TutorialAttackObjectiveNode(),
            new ActivateAttackToolNode(), new MultipleAttacksNode { attacksTo = [CONGO] }, new TutorialAdvancePhaseNode());
        // Arriving in the mission view shows that the steps before the objective passed without
        // any input.
        stage.StepUntil(() => stage.Match.ObjectiveInfoMode);
        Assert.Equal(2, stage.Hand.Player.GetCard(CardType.MEDIC)?.Cooldown);

        stage.Match.ViewNormalMode();
        stage.StepUntil(() => Tutorial.PeekTutorialNode() is MultipleAttacksNode);
        // The player picks the start and the target, and confirming the amount is what completes
        // the step.
        Tap(SOUTH_AFRICA);
        Tap(CONGO);
        Scenes.FindFirst<TroopAmountSelectorController>()!.ButtonClick_Confirm();
        stage.StepUntil(() => Tutorial.PeekTutorialNode() is TutorialAdvancePhaseNode, steps: 5);
    }

    /// <summary>
    /// Ethiopia is handed to the player below, so it serves as own land, while Congo is foreign. A
    /// plain move may go to both, a fortification only to own land, and Brazil cannot be reached
    /// from South Africa at all.
    /// </summary>
    [Theory]
    [InlineData(false, CONGO, true)]
    [InlineData(false, ETHIOPIA, true)]
    [InlineData(false, BRAZIL, false)]   // no neighbour
    [InlineData(true, ETHIOPIA, true)]
    [InlineData(true, CONGO, false)]   // foreign land
    public void A_move_is_led_if_it_can_be_made_and_the_lesson_goes_on_either_way(bool fortifies, int target, bool isLed)
    {
        // Marks the warning about poor odds as already given, so it does not come between the
        // confirmation and the order with just one troop.
        PersistentData.SetBool(Variables.WARNED_LOW_CHANCE_OF_SUCCESS, true);
        TutorialMoveNode move = fortifies ? new TutorialFortifyNode() : new TutorialMoveNode();
        move.moveFrom = SOUTH_AFRICA;
        move.moveTo = target;
        move.troops = 1;
        Begin(new SetAllowToUseCardTutorial { cardType = CardType.AIR_RAID }, move, new TutorialAiPlaceTroopsNode { userId = -1 });
        stage.Match.CpuPlayerControllers.ForEach(computer => computer.Disable());
        // Done before another frame is stepped, so the owner is in place when the move step is
        // reached.
        stage.Game.Map.GetNationWithId(ETHIOPIA).Owner = stage.Hand.Player;
        if (isLed)
        {
            ReadOnUntil<TutorialMoveNode>();
            Tap(SOUTH_AFRICA);
            Tap(target);
            Scenes.FindFirst<TroopAmountSelectorController>()!.ButtonClick_Confirm();
        }

        stage.StepUntil(() => Tutorial.PeekTutorialNode() is null, steps: 100);
        // A step that was skipped must leave no order behind, and a led one exactly the order it
        // asked for.
        Assert.Equal(isLed ? [(target, 1)] : [], Planned.Cast<AttackOrTransferAction>().Select(order => (order.toNationId, order.troops)));
        int placed = stage.Match.GetTurnActionsForPlayer(-1).Cast<PlaceTroopAction>().Sum(placement => placement.troops);
        // The step after the move makes the computer place its troops. That all its reinforcements
        // are placed proves that the lesson went on, also when the move was left out.
        Assert.Equal(stage.Game.GetPlayerWithId(-1)!.CalculateReinforcements(), placed);
    }

    /// <summary>
    /// The first text is broken JSON, and the second is valid but holds only an id. Neither may
    /// stop the match from starting.
    /// </summary>
    [Theory]
    [InlineData("{")]
    [InlineData("{\"id\":4}")]
    public void A_checkpoint_that_cannot_be_read_means_the_whole_lesson(string stored)
    {
        // Must be stored before Begin, as the match looks for a checkpoint when it sets up its
        // steps.
        PersistentData.SetString(Variables.TUTORIAL_CHECKPOINT, stored);
        Begin();
        Assert.Equal(9, Tutorial.tutorialNodes.OfType<CheckPointNode>().Count());
    }

    [Fact]
    public void The_lesson_counts_as_played_only_when_the_player_leaves_it()
    {
        var newcomer = new UserInfo { accountInfo = { protocolVersion = "72" } };
        Begin();
        stage.StepUntil(GeneralViewController.Instance.IsVisible);
        // Merely starting the lesson must not use it up; only quitting the match turns the answer
        // to false.
        Assert.True(FirstTutorialMatch.IsDue(newcomer));

        stage.Match.Exit.Quit();
        Assert.False(FirstTutorialMatch.IsDue(newcomer));
    }

    // Starts the tutorial match with its own steps, or with the given ones.
    private void Begin(params TutorialNode[] steps)
    {
        string json = BuiltInMatch.ReadText("tutorial_12_0");
        stage.Begin(RulesJson.Read<Game>(json).gameSettings, gameJson: json, context: GameContext.TUTORIAL);
        // Copied before the list is cleared, since otherwise there would be nothing left to run
        // when no steps are given.
        TutorialNode[] own = [.. Tutorial.tutorialNodes];
        // Stops the steps that the match started by itself, which would otherwise run alongside
        // those passed to Run.
        Tutorial.StopAllRoutines();
        Tutorial.tutorialNodes.Clear();
        // The match opens with the mission. The steps are started only after that view has been
        // left, so they begin on the normal map.
        stage.StepUntil(() => stage.Match.ObjectiveInfoMode);
        stage.Match.ViewNormalMode();
        Tutorial.Run(steps.Length > 0 ? steps : own);
    }

    /// <summary>
    /// The condition also acts: on each check it presses the button of an open text, so the lesson
    /// keeps moving. It is met only when the step is current, the hand is shown and the tutorial
    /// tool has received its step, because a tap before that would go astray. A derived step counts
    /// too, so TutorialMoveNode also matches a fortification.
    /// </summary>
    private void ReadOnUntil<TNode>() where TNode : TutorialNode => stage.StepUntil(() =>
    {
        if (GeneralViewController.Instance.IsVisible())
            GeneralViewController.Instance.ButtonClick_General();
        return Tutorial.PeekTutorialNode() is TNode && HandIndicatorViewController.Instance.IsOpen() && stage.Match.ActiveTool
            is PlaceTroopTutorialTool { Step: not null } or AttackOrTransferTutorialTool { Step: not null } or AirStrikeTutorialTool { Step: not null };
    }, steps: 200);

    /// <summary>
    /// Goes straight to the tool without pointer or camera, so a nation need not be in view. It
    /// fails if no tool is active.
    /// </summary>
    private void Tap(int nationId) => stage.Match.ActiveTool!.OnTap(stage.Game.Map.GetNationWithId(nationId));
}
