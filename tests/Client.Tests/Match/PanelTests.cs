/*
 * Runs a match with one human seat on a stage that is stepped by hand, and watches which panel has
 * the screen. The constructor gives that player a sabotage card and stops as soon as the match is
 * introduced, from where the tests end turns and step until the news of the round open. They then
 * bring in something that competes with the news (an alert, a card, the back key, a resync) and
 * check which one yields. Panels added to Match.Panels directly show how the queue goes on when
 * one of them fails.
 */
namespace EmberAndOath.Client.Tests;

/// <summary>Panels that open by themselves do so one after the other, and only as long as they are due.</summary>
public sealed class PanelTests : IDisposable
{
    /// <summary>
    /// Kept as a field because one test leaves the match and begins another with the same settings.
    /// </summary>
    private readonly GameSettings settings = WatchedMatch.CreateSettings(MapType.CLASSIC_WORLD);
    private readonly MatchStage stage;

    public PanelTests()
    {
        // Has to be set before the stage is built, or the match could open without the
        // introduction that the tests rely on.
        SettingsController.StartTurnAnimation = true;
        settings.slotInfos[0].slotState = SlotState.HUMAN;
        // Cards and cardLevels belong together by index: one card, one level.
        settings.slotInfos[0].cards = [CardType.SABOTAGE];
        settings.slotInfos[0].cardLevels = [1];
        settings.initialEnergy = 100;
        stage = new MatchStage(settings);
        // IsMatchIntroduced can be true while Opening still runs, and that gap is where the first
        // test takes up its tool.
        stage.StepUntil(() => Match.Opening.IsMatchIntroduced);
    }

    private GameViewController Match => stage.Match;

    private StartTurnViewController News => Match.startTurnViewController;

    private static AlertViewController Alert => AlertViewController.Instance;

    public void Dispose() => stage.Dispose();

    [Fact]
    public void A_tool_that_is_taken_up_while_the_match_is_introduced_stays_in_hand()
    {
        Match.UseTool(PlayerTools.SABOTAGE_TOOL, Match.Game.GetLocalPlayer()!.Cards[0]);
        stage.StepUntil(() => !Match.Opening.IsRunning);

        Assert.IsType<SabotageTool>(Match.ActiveTool);
        Assert.True(Match.playerChooserViewController.IsOpen());
    }

    [Fact]
    public void A_card_that_is_taken_up_behind_the_introduction_stays_in_hand()
    {
        // The constructor has already gone past the introduction, so the match is begun again to
        // catch the moment in which its animation is open.
        stage.Leave();
        stage.Begin(settings);
        stage.StepUntil(() => Match.startMatchAnimation.IsOpen);
        Match.UseTool(PlayerTools.SABOTAGE_TOOL, Match.Game.GetLocalPlayer()!.Cards[0]);
        stage.StepUntil(() => !Match.Opening.IsRunning);
        Assert.IsType<SabotageTool>(Match.ActiveTool);
    }

    [Fact]
    public void The_news_of_a_round_wait_for_the_player_and_never_stand_over_the_next_one()
    {
        EndTurn();
        // The alert occupies the screen, so the news of round 2 fall due but can't open.
        Alert.Tell("Something to read");
        stage.StepUntil(() => Match.Game.RoundNumber == 2 && Match.CanMakeActions(Match.Game.GetLocalPlayer()!));
        stage.Step(10);
        Assert.False(News.IsOpen);

        // The turn ends before the alert closes. When the screen becomes free, the news of round 2
        // are already out of date and must be dropped.
        EndTurn();
        Alert.Close();
        stage.StepUntil(() =>
        {
            // Checked inside the condition and so at each step; a check after the wait would miss
            // news that opened only briefly.
            Assert.False(News.IsOpen);
            return Match.Game.RoundNumber == 3;
        });
        stage.StepUntil(() => News.IsOpen);
    }

    [Fact]
    public void The_news_of_a_round_share_the_screen_with_nothing_else()
    {
        EndTurn();
        stage.StepUntil(() => Match.Game.RoundNumber == 2 && Match.CanMakeActions(Match.Game.GetLocalPlayer()!));
        // Both are opened after the turn has begun but before the news, which must close them on
        // opening.
        Match.ButtonClick_MapInfo();
        Match.turnActionListViewController.Show();
        stage.StepUntil(() => News.IsOpen);
        Assert.False(Match.MapInfoMode || Match.turnActionListViewController.IsShown);

        // Now the other way round: what the player opens himself wins, and the news give way to
        // it.
        Match.turnActionListViewController.Show();
        stage.StepUntil(() => !News.IsOpen, steps: 100);
        Assert.True(Match.turnActionListViewController.IsShown);
    }

    [Fact]
    public void A_help_balloon_doesnt_lie_over_the_menu()
    {
        UIBalloonHelpViewController balloon = UIBalloonHelpViewController.Instance;
        balloon.Display("Look", Match.MatchTimerView!.Box.Rect, TooltipSide.BOTTOM, default, 0, 0, dismissWithTap: true, onClose: null);
        Assert.True(balloon.IsOpen());
        Match.ButtonClick_Settings();
        stage.StepUntil(() => !balloon.IsOpen(), steps: 100);
    }

    [Fact]
    public void A_help_balloon_goes_with_the_widget_that_it_speaks_of()
    {
        UIBalloonHelpViewController balloon = UIBalloonHelpViewController.Instance;
        Box spokenOf = UIManager.Instance.overlayUI.SceneObject.AddChild(new Box());
        balloon.ShowHint("Look", spokenOf, TooltipSide.LEFT, seconds: 0, maxWidth: 0);
        stage.Step(4);
        // Still open after four steps beside an active widget, so the later closing can be put
        // down to hiding the widget.
        Assert.True(balloon.IsOpen());
        spokenOf.Active = false;
        stage.StepUntil(() => !balloon.IsOpen(), steps: 10);
    }

    [Fact]
    public void The_back_key_leaves_the_news_and_opens_the_menu_only_after_that()
    {
        EndTurn();
        stage.StepUntil(() => News.IsOpen);
        // The first press is used up by the news; the check that follows makes sure that it
        // doesn't reach the menu as well.
        UIFocusController.Instance.GoBack();
        stage.StepUntil(() => !News.IsOpen);
        Assert.False(Match.gameMenuViewController.IsOpen());

        UIFocusController.Instance.GoBack();
        Assert.True(Match.gameMenuViewController.IsOpen());
    }

    [Fact]
    public void A_round_that_plays_and_a_resync_take_the_news_away()
    {
        EndTurn();
        stage.StepUntil(() => News.IsOpen);
        // Ended with the news still open, so the playing round has to close them.
        EndTurn();
        stage.Step(20);
        Assert.False(News.IsOpen);

        stage.StepUntil(() => News.IsOpen);
        // The match gets its own state back, so nothing changes but the resync itself. It must
        // close the news and must not start the opening again.
        Match.ApplyResync(Match.Game.Write(), null, showMessage: false);
        stage.Step(20);
        Assert.False(News.IsOpen || Match.Opening.IsRunning);
        Assert.Empty(stage.Errors);
    }

    [Fact]
    public void Who_takes_up_a_card_is_done_with_the_news_and_keeps_it_in_hand()
    {
        EndTurn();
        stage.StepUntil(() => News.IsOpen);
        // Taking up a card counts as having read the news: they close by themselves, and that
        // closing must not put the tool away.
        Match.UseTool(PlayerTools.SABOTAGE_TOOL, Match.Game.GetLocalPlayer()!.Cards[0]);

        stage.StepUntil(Match.playerChooserViewController.IsOpen);
        stage.Step(10);
        Assert.False(News.IsOpen);
        Assert.IsType<SabotageTool>(Match.ActiveTool);
    }

    [Fact]
    public void A_panel_that_fails_to_open_holds_up_nobody()
    {
        bool isFree = false;
        // Open throws, and IsOpen stays false, so the queue can't wait for this panel to be
        // closed.
        var broken = new MatchPanel
        {
            IsDue = () => isFree, Open = () => throw new InvalidDataException(), IsOpen = () => false, Close = () => { },
        };
        EndTurn();
        stage.StepUntil(() => News.IsOpen);
        isFree = true;
        Match.Panels.Add(broken);
        // Queued behind the broken panel. It never reports itself open, so it is done as soon as
        // its turn has come, which shows that the queue moved on.
        IWait next = Match.Panels.Add(new MatchPanel { IsDue = () => true, Open = () => { }, IsOpen = () => false, Close = () => { } });

        News.Dismiss();
        stage.StepUntil(() => next.IsDone, steps: 100);
        Assert.True(broken.IsDone);
        // The exception is recorded once and not swallowed.
        Assert.Single(stage.Errors);
    }

    [Fact]
    public void Nothing_points_at_the_map_while_the_result_lies_over_it()
    {
        MapBalloonHelpViewController balloon = Match.mapBalloonHelpViewController;
        // The first call shows that the balloon opens under normal conditions; the same call after
        // the game is over must have no effect.
        PointAtMap();
        Assert.True(balloon.IsOpen());

        Match.Ending.PresentGameOver();
        stage.Step(10);
        PointAtMap();
        Assert.False(balloon.IsOpen());

        void PointAtMap() => balloon.Display("Look", Match.mapViewController.NationViewControllers[0]!, 30, 0);
    }

    private void EndTurn() => Match.PlayAction(new EndTurnAction(Match.Game.GetLocalPlayer()!.UserId, false));
}
