/*
 * Plays a match of three on a test stage and checks how the panels, tools and messages around the
 * map answer to orders, clicks, keys and events. The constructor starts the match, so settings
 * changed in a test reach a match that is already running. Time passes only when a test steps the
 * stage, which is why most checks follow a step and a check without one demands an immediate
 * effect. Shown finds the active components in the match's scene, while Eyes and Scenes serve for
 * things that may lie elsewhere.
 */
using System.Numerics;
using SkiaSharp;

namespace EmberAndOath.Client.Tests;

public sealed class HudTests : IDisposable
{
    private readonly TestStage stage = new();
    private readonly GameViewController match;

    /// <summary>
    /// Runs anew for each test and each row of data, so orders and losses from one test do not
    /// reach the match of the next.
    /// </summary>
    public HudTests() => match = HudSamples.Start(stage, players: 3, map: MapType.VERSUS);

    /// <summary>
    /// Read from the match at each use, so a test sees the game that the match holds at that
    /// moment.
    /// </summary>
    private Game Game => match.Game;

    private Player Local => Game.GetLocalPlayer()!;

    [Fact]
    public void The_seal_ends_the_turn_at_the_second_press_if_no_attack_is_planned_and_comes_back_with_the_next_round()
    {
        SettingsController.ShowRoundActionList = true;
        SettingsController.StartTurnAnimation = true;
        int round = Game.RoundNumber;
        Assert.Empty(Shown<Seal>());   // there are still troops to place
        // Places all reinforcements in one order. The seal only appears when no troops are left to
        // place.
        match.PlayAction(new PlaceTroopAction(Local.UserId, Local.NationsOwnedIds[0], PlayerUtils.GetReinforcements(Game, [], Local.UserId)));
        stage.StepSeconds(1);
        Seal seal = Shown<Seal>().Single();
        stage.Click(seal);
        stage.StepSeconds(0.5);
        // The first click has sent nothing yet: the queue is still empty half a second later.
        Assert.Equal(0, match.Queue.Count);

        stage.Click(seal);
        Assert.True(match.IsSimulating);
        stage.StepSeconds(3);
        Assert.Empty(Shown<Seal>());
        Assert.NotEmpty(Shown<ActionViewControllerListItem>());

        StartTurnViewController news = match.startTurnViewController;
        // Gives the round up to 2000 steps of 0.25 seconds, which is 500 seconds on the stage. If
        // the news never opens, the loop ends anyway and the steps below fail.
        for (int i = 0; i < 2000 && !news.IsOpen; i++)
            stage.Step(seconds: 0.25);
        stage.StepSeconds(1);
        Assert.Empty(Shown<ActionViewControllerListItem>());
        stage.Click(news.dismissButton);
        // Closing the news does not end the opening at once. The next order has to wait for that.
        stage.StepUntil(() => !match.Opening.IsRunning);
        // The reinforcements are worked out again, since the round just played may have changed
        // them.
        match.PlayAction(new PlaceTroopAction(Local.UserId, Local.NationsOwnedIds[0], PlayerUtils.GetReinforcements(Game, [], Local.UserId)));
        stage.StepSeconds(1);
        Assert.Single(Shown<Seal>());
        Assert.Equal(round + 1, Game.RoundNumber);
        Assert.Empty(stage.Errors);
    }

    [Fact]
    public void The_seal_does_not_flash_up_between_two_tools()
    {
        match.Tools.Activate(null);   // as for a card without a target, although there are still troops to place
        match.UpdateUserInterface();
        stage.Step();
        // Checked after a single step, so even one frame with a visible seal fails.
        Assert.Equal(0, match.endTurnButton.SceneObject.GetInParents<Group>()!.Alpha);
    }

    [Fact]
    public void Only_somebody_who_plans_is_advised()
    {
        SettingsController.GameAssistance = true;
        OnboardingHintViewController advice = match.onboardingHintViewController;
        advice.PrepareHints();
        // There must be advice to begin with, or the zero after the surrender would prove nothing.
        Assert.True(advice.hintButton is { Count: > 0, SceneObject.ActiveInHierarchy: true });

        match.Mode.Surrender(Local);
        // The advice must go with the surrender itself, as no step lies between the two.
        Assert.Equal(0, advice.hintButton.Count);
        int round = Game.RoundNumber;
        // Waits until a whole further round has begun and passed: from round 3 it goes on until
        // round 5. Advice that came back with a new round would show by then.
        stage.StepUntil(() => Game.RoundNumber > round + 1, 300);
        Assert.Equal((0, false), (advice.hintButton.Count, advice.hintButton.SceneObject.ActiveInHierarchy));
    }

    [Fact]
    public void The_tools_can_be_pressed_where_they_are_seen() => Assert.All(Shown<ToolButton>(), tool => Assert.True(stage.CanClick(tool)));

    [Fact]
    public void A_mission_can_be_looked_up_for_as_long_as_its_player_is_in_the_match()
    {
        Game.gameSettings.objectives = true;
        // The setting is changed behind the interface's back, so the tools have to be updated by
        // hand, as again after the loss below.
        match.UpdateUserInterface();
        Assert.Contains(Shown<ToolButton>(), tool => tool.Symbol == "Objective");

        Local.SetPlayerLost(LostReason.LOST_REASON_KILLED);
        match.UpdateUserInterface();
        Assert.DoesNotContain(Shown<ToolButton>(), tool => tool.Symbol == "Objective");
    }

    [Fact]
    public void The_tools_come_back_even_if_the_mission_is_closed_at_once()
    {
        match.ButtonClick_Objective();
        // Only one step lies between opening and closing, so the mission is closed before its
        // opening has had time to finish.
        stage.Step();
        match.ViewNormalMode();
        stage.StepSeconds(1);
        Assert.Contains(Shown<ToolButton>(), tool => tool.Symbol == "Menu");
    }

    [Fact]
    public void The_missions_button_draws_attention_for_a_while_and_then_rests()
    {
        Game.gameSettings.objectives = true;
        match.UpdateUserInterface();
        match.ShowObjectiveHint();
        stage.StepSeconds(2);
        // Still playing after two seconds and at rest after four, so the effect has to end in
        // between.
        Assert.True(match.objectiveShinyEffect.IsPlaying);

        stage.StepSeconds(2);
        Assert.False(match.objectiveShinyEffect.IsPlaying);
        // The effect must leave the button at exactly its normal size.
        Assert.Equal(Vector3.One, match.objectiveButton.Transform.LocalScale);
    }

    [Fact]
    public void The_column_of_players_turns_until_the_new_first_player_leads()
    {
        HeaderPlayerListViewController header = match.headerPlayerListViewController;
        // Moves the last player to the front and keeps the others in order: A, B, C becomes C, A,
        // B.
        List<Player> before = Game.GetPlayersInRoundOrder(), after = [before[2], before[0], before[1]];
        Routine turning = header.StartRoutine(header._UpdateOrderAnimation(after));
        stage.StepUntil(() => turning.IsFinished);
        stage.StepSeconds(1);

        // Sorted from the highest Y down, the views read from top to bottom. This checks where
        // they stand, not their order in the tree.
        Assert.Equal(after, Shown<HeaderPlayerView>().OrderByDescending(view => view.Middle.Y).Select(view => view.Player));
    }

    [Theory]
    [InlineData(EmoteType.ICON_SMILE, 1.5)]
    [InlineData(EmoteType.ICON_SMILE_VIP, 2)]
    [InlineData(EmoteType.TEXT_THANKS, 1.5)]
    public void An_emote_stands_beside_its_player_for_a_moment(EmoteType emote, double seconds)
    {
        HeaderPlayerView view = match.headerPlayerListViewController.GetPlayerView(2)!;
        view.ShowEmote(emote);
        // The second call must not add a second balloon, which Assert.Single would notice.
        view.ShowEmote(emote);
        // Looks just before the end and again 0.5 seconds after it. For 1.5 seconds that is at
        // 1.4, with the balloon there, and at 2.0, with it gone.
        stage.StepSeconds(seconds - 0.1);
        Assert.Single(Shown<HelpBalloon>());
        Assert.Equal(emote.IsAnimated() ? 1 : 0, Shown<AnimController>().Count(face => face.defaultAnim == "gesture"));

        stage.StepSeconds(0.6);
        Assert.Empty(Shown<HelpBalloon>());
    }

    [Fact]
    public void The_plan_shows_its_phases_and_a_moved_action_keeps_its_tools()
    {
        Nation from = Game.Map.GetNationWithId(Local.NationsOwnedIds[0]), other = Game.Map.GetNationWithId(Local.NationsOwnedIds[1]);
        var attack = new AttackOrTransferAction(Game, Local.UserId, from.NationId, from.ConnectingNations[0].NationId, 1);
        PlaceTroopAction first = new(Local.UserId, from.NationId, 2), second = new(Local.UserId, other.NationId, 1);
        // The attack is played first on purpose: the list must still show it last, below the
        // placements.
        match.PlayAction(attack);
        match.PlayAction(first);
        match.PlayAction(second);
        TurnActionListViewController list = match.turnActionListViewController;
        list.ButtonClick_ShowActions();
        stage.StepSeconds(1);

        // One group for the two placements and one for the attack.
        Assert.Equal(2, Shown<PlayerActionListGroupItem>().Count);
        PlayerActionListItem item = Shown<PlayerActionListItem>().Single(item => item.PlayerAction == second);
        item.ButtonClick_SelectAction();
        item.ButtonClick_MoveUp();
        stage.StepSeconds(1);
        Assert.Equal([second, first, attack], Shown<PlayerActionListItem>().Select(item => item.PlayerAction));
        // The item is looked up again by its buttons instead of being reused, to show that the
        // tools went along with the moved order and belong to no other.
        item = Shown<PlayerActionListItem>().Single(item => item.SceneObject.GetAllBelow<EmberButton>().Count > 0);
        Assert.Equal(second, item.PlayerAction);
        // The first two buttons are the arrows. The order now leads its group of two, so it can go
        // down but no longer up.
        Assert.Equal([false, true], item.SceneObject.GetAllBelow<EmberButton>().Take(2).Select(arrow => arrow.Interactable));
    }

    [Fact]
    public void An_empty_list_of_orders_tells_when_there_can_be_some()
    {
        TurnActionListViewController list = match.turnActionListViewController;
        list.Show();
        Assert.Equal(Localization.Say(LocKey.NO_ORDERS_YET), list.emptyLabel.Text);

        match.PlayAction(new EndTurnAction(Local.UserId, false));
        list.Show();
        Assert.Equal(Localization.Say(LocKey.ORDERS_AGAIN_NEXT_ROUND), list.emptyLabel.Text);
        stage.StepUntil(() => !match.IsSimulating && !match.Opening.IsRunning, 300);
        // The list was not shown again, so it must have stayed open through the round and changed
        // its text by itself.
        Assert.True(list.IsShown);
        Assert.Equal(Localization.Say(LocKey.NO_ORDERS_YET), list.emptyLabel.Text);

        Local.SetPlayerLost(LostReason.LOST_REASON_KILLED);
        // The loss is set directly on the player and no step follows, so the list is told to
        // update.
        list.UpdateUI();
        Assert.Equal(Localization.Say(LocKey.NO_MORE_ORDERS), list.emptyLabel.Text);
    }

    [Fact]
    public void The_list_of_the_round_hides_what_the_viewer_cannot_see()
    {
        ActionViewController visible = View(new PlaceTroopAction(1, 1, 1), isVisible: true);
        ActionViewController hidden = View(new PlaceTroopAction(2, 2, 1), isVisible: false);
        List<ActionViewController> views = [visible, hidden];
        match.roundSimulationView.Show(4, 15, [views]);
        stage.StepSeconds(1);
        // Copied into an array because Heights measures anew each time it is read.
        float[] heights = [.. Heights()];
        Assert.Equal([0, 0], heights);

        // Both actions get the same two events, so only their visibility can make the difference
        // in height.
        foreach (ActionViewController view in views)
        {
            EventsManager.Instance.OnActionBeganExecution.Invoke(Game, view.Action);
            EventsManager.Instance.OnActionExecuted.Invoke(Game, view.Action, []);
        }

        stage.StepSeconds(1);
        // The visible action has grown to its full height, while the hidden one keeps its item at
        // height 0.
        Assert.Equal([230, 0], Heights());

        IEnumerable<float> Heights() => Shown<ActionViewControllerListItem>().Select(item => item.SceneObject.Rect!.Height);
    }

    [Fact]
    public void A_click_on_its_title_folds_the_list_of_the_round_until_the_next_one()
    {
        match.roundSimulationView.Show(4, 15, []);
        stage.StepSeconds(1);
        stage.Click(match.roundSimulationView.panel.foldButton!);
        Assert.True(match.roundSimulationView.panel.IsFolded);
        match.roundSimulationView.Show(5, 15, []);
        // The next round unfolds the list at once, without a step in between.
        Assert.False(match.roundSimulationView.panel.IsFolded);
    }

    [Fact]
    public void The_player_s_orders_lie_in_front_of_the_list_of_the_round()
    {
        match.roundSimulationView.Show(4, 15, []);
        stage.StepSeconds(1);
        match.turnActionListViewController.Show();
        stage.StepSeconds(1);
        // Opening the orders folds the list of the round and covers its title. Closing them must
        // unfold it again.
        Assert.True(match.roundSimulationView.panel.IsFolded);
        Assert.False(stage.CanClick(match.roundSimulationView.panel.foldButton!));
        stage.Click(match.turnActionListViewController.closeButton);
        Assert.False(match.roundSimulationView.panel.IsFolded);
    }

    [Fact]
    public void Escape_closes_the_list_of_orders_while_the_news_of_the_round_still_flies_to_its_gauges()
    {
        match.startTurnViewController.Show(Local);
        stage.StepSeconds(1);
        match.turnActionListViewController.Show();
        stage.StepSeconds(0.5f);
        stage.Press(Key.ESCAPE);
        // One press closes only the list, which was opened last. The news beneath it stays open.
        Assert.Equal((true, false), (match.startTurnViewController.IsOpen, match.turnActionListViewController.IsShown));
    }

    [Fact]
    public void The_news_of_the_round_waits_until_the_wheel_is_closed()
    {
        var tool = (PlaceTroopTool)match.Tools.Find(PlayerTools.PLACE_TROOP_TOOL)!;
        // Selecting a nation opens the wheel, and selecting null below closes it.
        tool.SetSelectedNation(Game.Map.GetNations(Local.NationsOwnedIds)[0]);
        StartTurnViewController news = match.startTurnViewController;
        // This panel is due all the time, so nothing but the open wheel can hold it back.
        match.Panels.Add(new MatchPanel { IsDue = () => true, Open = () => news.Show(Local), IsOpen = () => news.IsOpen, Close = news.Dismiss });
        stage.StepSeconds(1);
        Assert.False(news.IsOpen);
        tool.SetSelectedNation(null);
        stage.StepSeconds(1);
        Assert.True(news.IsOpen);
    }

    [Fact]
    public void Enter_closes_the_news_of_the_round()
    {
        match.startTurnViewController.Show(Local);
        stage.StepSeconds(1);
        stage.Press(Key.ENTER);
        stage.StepSeconds(2);
        Assert.False(match.startTurnViewController.IsOpen);
    }

    [Fact]
    public void Whoever_watches_on_comes_back_to_the_result_with_Escape()
    {
        Local.SetPlayerLost(LostReason.LOST_REASON_KILLED);
        stage.StepSeconds(1);
        // Goes back through the handler directly, without pressing the key.
        match.HandleNavigationBack();
        stage.StepSeconds(1);
        Assert.True(match.gameOverViewController.IsOpen());
    }

    [Fact]
    public void Of_a_burst_of_toasts_the_oldest_and_the_newest_are_told()
    {
        List<string> told = [];
        // The texts come faster than they can be shown, so some have to wait. Of those, 2 is
        // dropped, while the oldest and the two newest are told.
        foreach (string text in new[] { "on screen", "1", "1", "2", "3", "4" })
            match.gameToastViewController.Show(text, 0.2f);
        // The condition also keeps the record: it notes a text when it differs from the last one,
        // so a repeated 1 counts once. SingleOrDefault throws if two toasts are shown together.
        // The wait ends when 4 has been told and no toast is left.
        stage.StepUntil(() =>
        {
            Toast? toast = Shown<Toast>().SingleOrDefault();
            if (toast != null && told.LastOrDefault() != toast.Text)
                told.Add(toast.Text);
            return toast == null && told.Count > 1 && !match.SceneObject.Scene!.Root.GetAllBelow<Toast>().Any() && told[^1] == "4";
        });
        Assert.Equal(["on screen", "1", "3", "4"], told);
    }

    [Fact]
    public void No_banner_hides_a_toast_and_no_toast_the_countdown()
    {
        // The event brings up the banner. The two toasts come from different controllers, the
        // shared one and the match's own, so both must keep clear.
        EventsManager.Instance.OnMissionChange.Invoke(MissionType.PLAY_4_FFA, 3, 1);
        ToastViewController.Instance.Show(LocKey.COPIED);
        match.gameToastViewController.Show(LocKey.WARN_FORCED_ALLIANCE, 3);
        stage.StepSeconds(1);

        SKRect banner = OnScreen.Find(Assert.Single(Eyes.All<BannerView>()).SceneObject.GetBelow<Panel>()!.Rect);
        SKRect countdown = OnScreen.Find(Scenes.FindFirst<RoundPlate>()!.SceneObject.Rect!);
        SKRect[] toasts = [.. Eyes.All<Toast>().Select(toast => OnScreen.Find(toast.Rect))];
        // Without this count the last check would also pass if no toast were shown.
        Assert.Equal(2, toasts.Length);
        Assert.DoesNotContain(toasts, toast => toast.IntersectsWith(banner) || toast.IntersectsWith(countdown));
    }

    [Fact]
    public void What_a_round_brings_flies_to_its_gauges_before_the_round_goes_on()
    {
        EnergyGauge gauge = ((HexCardDeckView)match.CardDeckView).energyBar;
        StartTurnViewController panel = match.startTurnViewController;
        Local.Energy = 100;
        Local.PreviousConqueredNationsInTurn = 4;
        panel.Show(Local);
        stage.StepSeconds(1);
        // The player already has 100, but the gauge holds back 25 until the news has delivered
        // them.
        Assert.Equal(75, gauge.Energy);

        stage.Click(panel.dismissButton);
        // The click only starts the flight. The gauge reaches 100 once the panel has closed.
        Assert.Equal(75, gauge.Energy);
        stage.StepUntil(() => !panel.IsOpen, 3);
        Assert.Equal(100, gauge.Energy);

        panel.Show(Local);
        stage.StepSeconds(1);
        // On a second showing the icon must be active and below the panel in the tree again, so
        // one flight must not use it up.
        Assert.True(panel.troopsFlyingIcon.SceneObject.ActiveInHierarchy && panel.troopsFlyingIcon.SceneObject.IsBelow(panel.SceneObject));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_victory_ranks_by_land_unless_a_team_has_won_and_goes_by_itself(bool isTeamGame)
    {
        Game.gameSettings.teamGame = isTeamGame;
        Player richest = Game.Players[1];
        // One more nation puts this player ahead of the others in land.
        richest.AddNationOwned(Local.NationsOwnedIds[0]);
        // Counts the calls, so that closing twice would fail as well as not closing at all.
        int closed = 0;
        match.endAnimationViewController.closedEvent += () => closed++;
        match.endAnimationViewController.Show(Game, match);
        stage.StepSeconds(3);
        // Searches all scenes, since Shown would only look in the match's own. The first item
        // found is taken as the first in rank.
        List<EndGamePanelPlayerItem> ranking = [.. Scenes.All.SelectMany(scene => scene.Root.GetAllBelow<EndGamePanelPlayerItem>())];
        Assert.Equal(isTeamGame ? 0 : 3, ranking.Count);
        if (!isTeamGame)
            Assert.Contains(ranking[0].SceneObject.GetAllBelow<Label>(), label => label.Text == richest.LabelName);

        // Nobody clicks: nine seconds after it was shown, the panel must have closed by itself.
        stage.StepSeconds(6);
        Assert.Equal(1, closed);
        Assert.False(match.endAnimationViewController.IsOpen());
    }

    [Fact]
    public void The_last_seconds_are_pointed_out_one_by_one()
    {
        MatchTimerView timer = MatchTimerView.Build();
        stage.Root.AddChild(timer.SceneObject);
        // The pulse may be inactive until it is needed, so the search includes inactive objects.
        var pulse = timer.SceneObject.GetBelow<AnimController>(includeInactive: true)!;
        int pulses = 0;
        bool wasPlaying = false;
        // Goes from 12 seconds to about 0 in steps of 0.05. The bound lies a little below zero so
        // that rounding cannot cut off the end, and Max keeps negative times from the timer.
        for (float left = 12; left > -0.05f; left -= 0.05f)
        {
            timer.Show(MathF.Max(0, left), isSpectator: false);
            // Counts a pulse only when it starts, that is, when it plays now but had stopped by
            // the end of the last pass. A pulse that ran on into the next second would not be
            // counted again.
            pulses += pulse.IsPlaying && !wasPlaying ? 1 : 0;
            stage.Step(3);
            wasPlaying = pulse.IsPlaying;
        }

        // Nothing for the first two of the twelve seconds, then one pulse for each of the last
        // ten.
        Assert.Equal(10, pulses);
    }

    public void Dispose() => stage.Dispose();

    /// <summary>
    /// Returns a snapshot in the order of the scene tree, without inactive components. Take it
    /// again after a step if the interface may have changed.
    /// </summary>
    private List<T> Shown<T>() where T : Component =>
        [.. match.SceneObject.Scene!.Root.GetAllBelow<T>().Where(item => item.SceneObject.ActiveInHierarchy)];

    private static ActionViewController View(PlayerAction action, bool isVisible) => new Seen { Action = action, IsSeen = isVisible };

    /// <summary>
    /// Stands in for a real action in the list of the round: its visibility is fixed by the test,
    /// whatever the game or the viewer.
    /// </summary>
    private sealed class Seen : ActionViewController
    {
        public bool IsSeen { get; init; }

        public override bool IsVisible(Game game, Player? playerPov) => IsSeen;

        /// <summary>
        /// Ends at once, so the action adds no animation of its own.
        /// </summary>
        protected override System.Collections.IEnumerator _Animate(RunParameters runParameters)
        {
            yield break;
        }
    }
}
