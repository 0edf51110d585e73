/*
 * Plays whole offline matches on a TestStage and checks what remains after quitting, a power cut,
 * a surrender or a win. The constructor starts the program; most tests then load a three-player
 * match with StartMatch and act by taps on localized button texts or by handing actions straight
 * to the match controller. Wait, StepSeconds and the pauses inside Open and Tap move time on, so
 * their order is part of each test. The helpers look up controllers and widgets in the current
 * scenes on each call, which keeps them valid after a scene change.
 */
namespace EmberAndOath.Client.Tests;

/// <summary>Leaving a match and continuing it, by clicks only.</summary>
public sealed class LeavingTests : IDisposable
{
    /// <summary>
    /// StartProgram assigns this rather than an initializer, because the power cut case disposes
    /// one stage and puts a second in its place.
    /// </summary>
    private TestStage stage = null!;

    public LeavingTests() => StartProgram();

    private static GameViewController Match => Scenes.FindFirst<GameViewController>()!;

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_match_goes_on_from_its_round_after_leaving_and_after_a_power_cut(bool isPowerCut)
    {
        StartMatch();
        // An end of turn without other actions is enough to play round 1. RoundNumber alone isn't
        // a sufficient sign afterwards, as CanPlan also demands that the simulation and the
        // round's opening animation are over.
        Match.PlayAction(new EndTurnAction(1, false));
        Wait(() => Match.Game.RoundNumber == 2 && CanPlan());
        string state = Match.GameJsonAtBeginningOfTurn;
        if (isPowerCut)
        {
            // The cut falls in the middle of simulating round 2, so the match must resume from the
            // beginning of that round, whose JSON was kept above.
            Match.PlayAction(new EndTurnAction(1, false));
            Wait(() => Match.IsSimulating);
            // Read before the stage goes, then passed on, so that the second program uses the
            // folder in which the first one saved.
            string files = Folders.Persistent;
            stage.Dispose();
            StartProgram(files);
            Scenes.Load(Constants.MENU_OFFLINE_SCENE);
        }
        else
        {
            Open(LocKey.HOME);
            Tap(LocKey.YES);
        }

        Wait(() => Scenes.FindFirst<OfflineHomeViewController>() != null);
        Tap(LocKey.PLAY);
        Tap(LocKey.YES);
        Wait(CanPlan);
        Assert.Equal(state, Match.GameJsonAtBeginningOfTurn);
        Assert.Empty(stage.Errors);
    }

    [Fact]
    public void The_back_key_can_be_pressed_too_early_and_too_often()
    {
        MatchLoader.LoadOfflineMatch(WatchedMatch.CreateSettings(MapType.CLASSIC_WORLD));
        Wait(() => Match != null);
        // Pressed as soon as the controller exists, without waiting for its Game, which is the
        // "too early" of the name.
        stage.Press(Key.ESCAPE);
        Wait(() => Match.Game != null);
        stage.StepSeconds(1);
        Assert.False(Match.gameMenuViewController.IsOpen());

        // Three is odd: a menu that merely toggled on each press would end up open, and the
        // assertion below would fail.
        for (int i = 0; i < 3; i++)
            stage.Press(Key.ESCAPE);
        stage.StepSeconds(1);
        Assert.False(Match.gameMenuViewController.IsOpen());
        Assert.Empty(stage.Errors);
    }

    [Fact]
    public void Giving_up_leads_to_the_results_and_home()
    {
        StartMatch();
        Open(LocKey.SURRENDER);
        Tap(LocKey.YES);
        Tap(LocKey.OK);
        Assert.Contains(Localization.Say(LocKey.GAME_OVER_DEFEAT), Texts());
        // Positions count from 0, which is the winner's, so 2 is the last of three players.
        Assert.Equal(2, Match.Game.GetLocalPlayer()!.Position);

        Tap(LocKey.HOME);
        Wait(() => Scenes.FindFirst<OfflineHomeViewController>() != null);
        Tap(LocKey.PLAY);
        Assert.DoesNotContain(Localization.Say(LocKey.DO_YOU_WANT_TO_LOAD_SAVE_GAME), Texts());
        Assert.Empty(stage.Errors);
    }

    [Fact]
    public void Who_gives_up_while_a_round_plays_is_told_after_it_and_gets_no_more_news()
    {
        // StartProgram switched this animation off. It has to be on here, or the closing assertion
        // that the start of a turn isn't announced would prove nothing.
        SettingsController.StartTurnAnimation = true;
        StartMatch();
        AskAboutSurrenderWhile([new EndTurnAction(1, false)]);
        Tap(LocKey.YES);
        Assert.False(Match.playerLostViewController.IsOpen());

        Wait(Match.playerLostViewController.IsOpen);
        Assert.Equal(2, Match.Game.RoundNumber);
        // The match runs on behind the open defeat view, so by the time OK is tapped two more
        // rounds have begun without the player.
        Wait(() => Match.Game.RoundNumber == 4);
        Tap(LocKey.OK);
        Tap(LocKey.SPECTATE);
        stage.StepSeconds(1);
        Assert.False(Match.startTurnViewController.IsOpen);
        Assert.Empty(stage.Errors);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_round_that_wins_the_match_comes_before_a_surrender_and_before_the_question_about_it(bool isConfirmed)
    {
        StartMatch();
        AskAboutSurrenderWhile([new WinGameAction(1), new EndTurnAction(1, false)]);
        if (isConfirmed)
            Tap(LocKey.YES);

        // Waiting for either view lets a wrong outcome fail at the assertions below instead of in
        // the wait.
        Wait(() => Match.playerLostViewController.IsOpen() || Match.endAnimationViewController.IsOpen());
        stage.StepSeconds(1);
        Assert.False(Match.playerLostViewController.IsOpen() || AlertViewController.Instance.IsOpen());
        Assert.True(Match.Game.GetLocalPlayer() is { Won: true, Surrendered: false, Position: 0 });
    }

    [Fact]
    public void A_fallen_player_does_not_celebrate_with_his_team()
    {
        StartMatch(settings =>
        {
            settings.teamGame = true;
            settings.teamAmount = 2;
            settings.slotInfos[1].teamId = 0;
            settings.slotInfos[2].teamId = 1;
        });
        // SimulateRound receives a complete round with an end of turn for each player, so the
        // rivals' moves are fixed. Two of three players surrender, which leaves one and finishes
        // the match.
        Match.SimulateRound([new SurrenderAction(1), new SurrenderAction(3), .. Match.Game.Players.Select(player => new EndTurnAction(player.UserId, false))]);
        Wait(() => Match.Game.Finished);
        stage.StepSeconds(2);
        Assert.True(Match.gameOverViewController.IsOpen());
        Assert.False(Match.endAnimationViewController.IsOpen());
    }

    [Fact]
    public void The_general_stays_behind_when_the_match_is_left()
    {
        StartMatch();
        GeneralViewController.Instance.ShowGeneral("Last round", hideOnClick: true, catchClicks: true);
        Match.Exit.Quit();
        Wait(() => Scenes.FindFirst<OfflineHomeViewController>() != null);
        stage.StepSeconds(1);
        Assert.False(GeneralViewController.Instance.IsVisible());
    }

    [Fact]
    public void The_open_list_follows_the_plan_and_a_round_closes_the_view_of_the_continents()
    {
        StartMatch();
        Match.turnActionListViewController.Show();
        // The list is already open when the action is played, so the single item shows that it
        // refreshes without another Show.
        Match.PlayAction(new PlaceTroopAction(1, Match.Game.GetLocalPlayer()!.NationsOwnedIds[0], 1));
        Assert.Single(Match.turnActionListViewController.SceneObject.GetAllBelow<PlayerActionListItem>());

        Match.ButtonClick_MapInfo();
        Match.PlayAction(new EndTurnAction(1, false));
        Wait(() => Match.IsSimulating);
        Assert.False(Match.MapInfoMode);
    }

    public void Dispose() => stage.Dispose();

    /// <summary>
    /// The pattern is also false when no controller is found, so it can be polled while scenes are
    /// loading.
    /// </summary>
    private static bool CanPlan() => Scenes.FindFirst<GameViewController>() is { Game: not null, RoundStartAnimating: false, IsSimulating: false };

    private static IEnumerable<string> Texts() => Shown<Label>().Select(label => label.Text);

    private static IEnumerable<T> Shown<T>() where T : Widget =>
        Scenes.All.SelectMany(scene => scene.Root.GetAllBelow<T>()).Where(widget => widget.SceneObject.ActiveInHierarchy);

    private void StartProgram(string? files = null)
    {
        stage = new TestStage();
        // Evaluated after the new stage exists: without an argument, the folder in force at that
        // point stays.
        Folders.Persistent = files ?? Folders.Persistent;
        StartScene.BuildServices(Scenes.Active.Root);
        ResourcesController.Instance.LoadImmediateEditor();
        GameScenes.DefineAll();
        RulesHost.Random = new Random(1);
        SettingsController.StartTurnAnimation = false;
    }

    /// <summary>
    /// The plan must contain the end of turn, since the wait below needs a round to start. The
    /// question about surrendering is left open for the caller to answer or ignore.
    /// </summary>
    private void AskAboutSurrenderWhile(List<PlayerAction> plan)
    {
        plan.ForEach(action => Match.PlayAction(action));
        Wait(() => Match.IsSimulating);
        Match.ButtonClick_Settings();
        Match.gameMenuViewController.ButtonClick_Surrender();
    }

    private void StartMatch(Action<GameSettings>? change = null)
    {
        GameSettings settings = WatchedMatch.CreateSettings(MapType.CLASSIC_WORLD);
        settings.slotInfos = settings.slotInfos[..3];
        settings.slotInfos[0].slotState = SlotState.HUMAN;
        // Runs after the defaults, so a test can override the slots, and before loading, so the
        // match sees the change.
        change?.Invoke(settings);
        MatchLoader.LoadOfflineMatch(settings);
        Wait(CanPlan);
    }

    private void Open(LocKey choice)
    {
        stage.Press(Key.ESCAPE);
        stage.StepSeconds(0.5);
        Tap(choice);
    }

    /// <summary>
    /// Waits until a visible button has exactly the localized text and can be clicked, so callers
    /// needn't wait for views to open. The half second afterwards lets the effect of the click play
    /// out.
    /// </summary>
    private void Tap(LocKey text)
    {
        Wait(() => Find() != null);
        stage.Click(Find()!);
        stage.StepSeconds(0.5);

        EmberButton? Find() => Shown<EmberButton>().FirstOrDefault(button => button.Text == Localization.Say(text) && stage.CanClick(button));
    }

    private void Wait(Func<bool> condition) => stage.WaitUntil(condition);
}
