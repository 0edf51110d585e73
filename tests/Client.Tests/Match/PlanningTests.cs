/*
 * Checks how a player puts a plan together by taps, holds and the troop wheel, and how he changes
 * it or takes it back. Start builds a match with one human seat, waits for the first turn and
 * returns the MatchHand that does the touching; it also fills the stage field, on which Plan and
 * Dispose depend. FindBorder supplies a territory to attack from and one to attack. Other tests
 * follow the switch between tools, the order in which the back key undoes things, and the camera
 * during the opening.
 */
namespace EmberAndOath.Client.Tests;

public sealed class PlanningTests : IDisposable
{
    /// <summary>
    /// Null until a test has built its stage, which is why Dispose asks first.
    /// </summary>
    private MatchStage? stage;

    public void Dispose() => stage?.Dispose();

    [Fact]
    public void A_person_plans_by_taps_and_the_round_plays_it()
    {
        MatchHand hand = Start();
        (Nation from, Nation to) = FindBorder(hand);
        // Worked out for an empty plan, so this is the full number that may be placed.
        int reinforcements = PlayerUtils.GetReinforcements(hand.Game, [], hand.Player.UserId);
        hand.Tap(from);
        hand.Tap(from);
        // Fixes the amount on the same territory after two taps. The plan must then hold one
        // placement with the whole number, not the taps and the amount side by side.
        hand.Place(from, reinforcements);
        // One troop fewer than was placed: with 5 reinforcements the plan reads 5 placed and 4
        // sent.
        hand.Send(from, to, reinforcements - 1);
        Assert.Equal([$"PLACE_TROOP_ACTION {reinforcements}", $"ATTACK_OR_TRANSFER_ACTION {reinforcements - 1}"], Plan());

        int round = hand.Game.RoundNumber;
        hand.EndTurn();
        Assert.True(hand.WaitForTurn());
        Assert.Equal(round + 1, hand.Game.RoundNumber);
        Assert.Empty(stage!.Errors);
    }

    [Fact]
    public void A_tap_too_many_after_the_last_troop_picks_nothing()
    {
        MatchHand hand = Start();
        (Nation from, _) = FindBorder(hand);
        // Counts down to 0 inclusive and so taps once more than there are troops: 3 troops make 4
        // taps. The last one falls on the attack tool, which has just taken over, and must not
        // pick a territory by accident.
        for (int troops = PlayerUtils.GetReinforcements(hand.Game, [], hand.Player.UserId); troops >= 0; troops--)
            hand.Tap(from);
        var tool = (AttackOrTransferTool)hand.Match.ActiveTool!;
        Assert.Null(tool.NationFrom);

        float now = GameTime.RealNow;
        // Measured in real time: more than a second later the same tap is taken as meant.
        stage!.StepUntil(() => GameTime.RealNow > now + 1);
        hand.Tap(from);
        Assert.Equal(from, tool.NationFrom);
    }

    [Fact]
    public void What_is_planned_is_changed_and_taken_back_where_it_was_made()
    {
        MatchHand hand = Start();
        (Nation from, Nation to) = FindBorder(hand);
        hand.Place(from, PlayerUtils.GetReinforcements(hand.Game, [], hand.Player.UserId));
        hand.Send(from, to, 3);
        // A second order for the same pair replaces the first, so 3 becomes 5 and no further entry
        // is added.
        hand.Send(from, to, 5);
        Assert.Equal("ATTACK_OR_TRANSFER_ACTION 5", Plan()[^1]);

        hand.Tap(from);
        // Tapping the pair of an order that exists opens the wheel on it, and its remove button
        // takes back that order alone.
        hand.Tap(to);
        hand.Press(Wheel.removeButton);
        Assert.False(Wheel.IsOpen);
        Assert.Single(Plan());

        hand.Hold(from);
        Assert.Null(Scenes.FindFirst<TroopAmountSelectorController>());   // the attack tool ignores long presses
        // The placement is edited through the planner, as holding the territory does nothing here.
        // Once it is removed there are troops to place again, so the placing tool comes back.
        hand.Match.Planner.StartEdit(hand.Match.GetTurnActionsForLocalPlayer().Single());
        hand.Press(Wheel.removeButton);
        Assert.Empty(Plan());
        Assert.IsType<PlaceTroopTool>(hand.Match.ActiveTool);
    }

    [Fact]
    public void With_all_attacks_planned_only_those_can_be_changed()
    {
        MatchHand hand = Start();
        (Nation from, Nation to) = FindBorder(hand);
        hand.Place(from, PlayerUtils.GetReinforcements(hand.Game, [], hand.Player.UserId));
        // Lowered to the one attack planned next, so the limit is reached at once.
        hand.Player.MaxAttackOrMoveCount = 1;
        hand.Send(from, to, 3);

        hand.Tap(from);
        // FindBorder promises more than one neighbour, so there is another target to try. It must
        // be refused, while the target already planned can still be opened.
        hand.Tap(from.ConnectingNations.First(other => other != to));
        Assert.False(Wheel.IsOpen);
        hand.Tap(to);
        Assert.True(Wheel.IsOpen);

        // One attack is planned but none is allowed: the gauge must show 0 and not a share divided
        // by zero.
        hand.Player.MaxAttackOrMoveCount = 0;
        hand.Match.UpdateUserInterface();
        Assert.Equal(0, Scenes.FindFirst<AttacksToMakeView>()!.gauge.Share);
    }

    [Fact]
    public void A_headquarters_that_was_taken_back_is_planned_anew()
    {
        MatchHand hand = Start(settings => settings.withCommandCenter = true);
        List<Nation> own = hand.Game.Map.GetNations(hand.Player.NationsOwnedIds);
        hand.Pick(own[0]);
        PlayerAction choice = stage!.Match.GetTurnActionsForLocalPlayer().Single();
        // Picking while the choice is being edited moves the headquarters to the second territory
        // instead of planning another.
        stage.Match.Planner.StartEdit(choice);
        hand.Pick(own[1]);
        Assert.Equal(own[1].NationId, PlayerUtils.GetCommandCenterNationId(hand.Game, stage.Match.GetTurnActionsForLocalPlayer(), 1));

        // Removes by the object that was read before the edit. Afterwards a new pick must count
        // again, as if none had been made.
        stage.Match.Planner.Remove(choice);
        hand.Pick(own[2]);
        Assert.Equal(own[2].NationId, PlayerUtils.GetCommandCenterNationId(hand.Game, stage.Match.GetTurnActionsForLocalPlayer(), 1));
    }

    [Fact]
    public void A_tool_on_its_way_out_does_not_choose_the_next_one()
    {
        GameViewController match = Start().Match;
        var leaving = new Meddler { gameViewController = match };
        match.Tools.Add(PlayerTools.PING_TOOL, leaving);
        match.Tools.Activate(leaving);
        LocalPlayerTool wanted = match.GetPlayerTool(PlayerTools.ATTACK_OR_TRANSFER_TOOL)!;
        // Putting the old tool away makes the match choose a tool in the middle of this switch.
        // The wanted one must still win, and no second tool may stay enabled.
        match.Tools.Activate(wanted);
        Assert.Equal(wanted, match.ActiveTool);
        Assert.Equal([wanted], match.SceneObject.GetAllBelow<LocalPlayerTool>().Where(tool => tool.enabled));
    }

    [Fact]
    public void The_back_key_takes_back_one_thing_after_the_other_before_it_opens_the_menu()
    {
        MatchHand hand = Start();
        GameViewController match = hand.Match;
        // Places all reinforcements in one order, which brings up the attack tool that the cast
        // below expects.
        match.PlayAction(new PlaceTroopAction(hand.Player.UserId, hand.Player.NationsOwnedIds[0],
            PlayerUtils.GetReinforcements(match.Game, [], hand.Player.UserId)));
        var orders = (AttackOrTransferTool)match.ActiveTool!;
        (Nation from, Nation to) = FindBorder(hand);
        // Gives the territory troops to send, so that tapping a target can open the wheel.
        from.Troops = 5;
        match.ButtonClick_Objective();
        match.turnActionListViewController.Show();

        // The list was opened last and is closed first; the objective has to wait for the second
        // press.
        match.HandleNavigationBack();
        Assert.Equal((false, true), (match.turnActionListViewController.IsShown, match.ObjectiveInfoMode));
        match.HandleNavigationBack();
        Assert.False(match.ObjectiveInfoMode);

        orders.OnTap(from);
        orders.OnTap(to);
        Assert.True(Wheel.IsOpen);
        UIFocusController.Instance.GoBack();
        Assert.False(Wheel.IsOpen);
        // Picks the territory again after the wheel has closed. The next press drops that choice
        // and must leave the menu shut; only with nothing left to undo does a press open it.
        orders.OnTap(from);
        UIFocusController.Instance.GoBack();
        Assert.Equal((null, false), (orders.NationFrom, match.gameMenuViewController.IsOpen()));

        UIFocusController.Instance.GoBack();
        Assert.True(match.gameMenuViewController.IsOpen());
    }

    [Fact]
    public void The_back_key_takes_back_a_chosen_territory_and_lets_the_general_go_on()
    {
        MatchHand hand = Start(settings => settings.withCommandCenter = true);
        GameViewController match = hand.Match;
        var choice = (SetCommandCenterTool)match.ActiveTool!;
        choice.OnTap(hand.Game.Map.GetNationWithId(hand.Player.NationsOwnedIds[0]));
        match.HandleNavigationBack();
        Assert.Null(choice.SelectedNation);

        GeneralViewController general = GeneralViewController.Instance;
        general.ShowGeneral("Two rounds are left", hideOnClick: true, catchClicks: true);
        stage!.Step(10);
        // The general catches clicks, and the back key has to dismiss him without opening the menu
        // behind him.
        UIFocusController.Instance.GoBack();
        stage.StepUntil(() => !general.IsVisible(), steps: 10);
        Assert.False(match.gameMenuViewController.IsOpen());
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_map_stays_still_from_the_moment_in_which_it_can_be_clicked(bool hasIntroduction)
    {
        SettingsController.StartTurnAnimation = hasIntroduction;
        GameSettings settings = WatchedMatch.CreateSettings(MapType.CLASSIC_WORLD);
        settings.slotInfos[0].slotState = SlotState.HUMAN;
        // Built here and not by Start, which would wait for the turn and so miss the opening.
        stage = new MatchStage(settings);
        GameViewController match = stage.Match;
        // Without an introduction the condition holds at once, so the zoom is set right at the
        // beginning.
        stage.StepUntil(() => match.startMatchAnimation.IsOpen || !hasIntroduction);
        stage.Step(2);   // until the panels have their places
        // A zoom chosen while the opening still runs must be left alone: at its end the value is
        // still 0.5, within 0.01, and the camera rests.
        match.cameraController.SetNormalizedZoom(0.5f);
        stage.StepUntil(() => !match.Opening.IsRunning);
        Assert.Equal(0.5f, match.cameraController.NormalizedZoom, 0.01f);
        Assert.False(match.cameraController.IsMoving);
    }

    private TroopAmountSelectorController Wheel => Scenes.FindFirst<TroopAmountSelectorController>()!;

    /// <summary>
    /// Takes the first own territory that borders on one of another owner and has at least two
    /// neighbours; First throws if the map offers none.
    /// </summary>
    private static (Nation From, Nation To) FindBorder(MatchHand hand) => hand.Game.Map.GetNations(hand.Player.NationsOwnedIds)
        .SelectMany(from => from.ConnectingNations.Select(to => (from, to)))
        .First(pair => pair.to.Owner != pair.from.Owner && pair.from.ConnectingNations.Count > 1);

    private MatchHand Start(Action<GameSettings>? change = null)
    {
        GameSettings settings = WatchedMatch.CreateSettings(MapType.CLASSIC_WORLD);
        settings.slotInfos[0].slotState = SlotState.HUMAN;
        // Applied before the stage is built, because the match is created from these settings.
        change?.Invoke(settings);
        // Stored before the turn is awaited, so that Dispose can clear the stage even if that
        // check fails.
        stage = new MatchStage(settings);
        Assert.True(stage.Hand.WaitForTurn());
        return stage.Hand;
    }

    /// <summary>
    /// Writes each action as its type and number of troops. An action that neither places nor sends
    /// troops makes the cast throw, so this doesn't suit plans with a headquarters.
    /// </summary>
    private List<string> Plan() => stage!.Match.GetTurnActionsForLocalPlayer()
        .ConvertAll(action => $"{action.Type} {(action as PlaceTroopAction)?.troops ?? ((AttackOrTransferAction)action).troops}");

    /// <summary>A tool that lets the match choose another one while it is being disabled.</summary>
    private sealed class Meddler : LocalPlayerTool
    {
        /// <summary>
        /// Runs while the tool is being put away, so the match updates its interface before the
        /// next tool is in place.
        /// </summary>
        protected override void PutAway() => gameViewController.UpdateUserInterface();
    }
}
