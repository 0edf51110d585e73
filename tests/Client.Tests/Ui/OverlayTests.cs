/*
 * Drives the layers that lie over the game's screens (alerts, toasts, help balloons, the spinner,
 * the captain, the cutout and the pointing hand) and checks what a player would see or could
 * press. A test calls a controller through its static Instance, lets simulated time pass with
 * Stage.Step or StepSeconds, sends clicks or keys, and then reads the state. Time moves only when
 * the stage is stepped, so the place of each step between two calls is part of what is tested.
 * TestScreens supplies the stage; xUnit makes a new instance of the class for each test case and
 * disposes it afterwards.
 */
using System.Numerics;

namespace EmberAndOath.Client.Tests;

public sealed class OverlayTests : IDisposable
{
    private readonly TestScreens screens = new();

    private TestStage Stage => screens.Stage;

    private static AlertViewController Alert => AlertViewController.Instance;

    [Fact]
    public void A_new_alert_replaces_the_old_which_comes_back_if_somebody_waits_for_its_answer()
    {
        List<string> answers = [];
        // Ok carries an action, so somebody waits for this answer. The message shown next has
        // nobody waiting, which is why it may be dropped when "Two" replaces it.
        Alert.Show("One", [AlertButton.Ok(() => answers.Add("one"), true), AlertButton.Cancel(null, true)], false);
        Alert.Tell("A mere message");
        Alert.Show("Two", [AlertButton.Ok(() => answers.Add("two"), true)], false);
        Stage.StepSeconds(1);
        Stage.Click(Assert.Single(Buttons()));
        Stage.StepSeconds(1);
        // Two buttons mean that "One" is back with Ok and Cancel. Had the mere message come back
        // instead, it would not have this pair.
        Assert.Equal(2, Buttons().Count);
        Stage.Click(Buttons()[0]);
        Stage.StepSeconds(1);
        Assert.Equal(["two", "one"], answers);
        // Closed for good: the dropped message does not turn up after the last answer either.
        Assert.False(Alert.IsOpen());

        static List<EmberButton> Buttons() => UIManager.Instance.overlayUI.SceneObject.GetAllBelow<EmberButton>();
    }

    [Theory]
    [InlineData("a message", "ok", true)]
    [InlineData("a question", "", true)]
    [InlineData("a question whose No does something", "", false)]
    [InlineData("an offer to try again", "", true)]
    [InlineData("an offer that can only be accepted", "", false)]
    public void The_back_key_answers_an_alert_only_if_that_does_no_more_than_close_it(string kind, string answer, bool closes)
    {
        // Stays empty when Escape runs no button's action, which tells a plain closing from an
        // answer.
        string given = "";
        // backButtonCloses is false, so whether Escape closes the alert depends on its buttons
        // alone. An Ok is pressed even though it has an action, and a No or Cancel without an
        // action just closes. A No with an action, or a lone Retry, leaves the alert open and
        // unanswered.
        Alert.Show(kind, kind switch
        {
            "a message" => [AlertButton.Ok(() => given = "ok", true)],
            "a question" => [AlertButton.No(null, true), AlertButton.Yes(() => given = "yes", true)],
            "a question whose No does something" => [AlertButton.No(() => given = "no", true), AlertButton.Yes(() => given = "yes", true)],
            "an offer to try again" => [AlertButton.Cancel(null, true), AlertButton.Retry(() => given = "retry", true)],
            _ => [AlertButton.Retry(() => given = "retry", true)],
        }, backButtonCloses: false);
        Stage.Press(Key.ESCAPE);
        Stage.StepSeconds(1);
        Assert.Equal((answer, closes), (given, !Alert.IsOpen()));
    }

    [Fact]
    public void Enter_presses_the_only_button_of_an_alert_once_it_has_been_seen()
    {
        int answers = 0;
        Alert.Tell("Look", () => answers++);
        // No time has passed since Tell, so this press must not count; otherwise a key meant for
        // the screen below would dismiss a message nobody has read.
        Stage.Press(Key.ENTER);
        Assert.Equal(0, answers);
        Stage.StepSeconds(1);
        Stage.Press(Key.ENTER);
        Stage.StepSeconds(1);
        Assert.Equal((1, false), (answers, Alert.IsOpen()));

        // With a choice to make, Enter must not pick for the player: the count stays at 1 and the
        // question stays open.
        Alert.Ask("Surrender?", yes: () => answers++);
        Stage.StepSeconds(1);
        Stage.Press(Key.ENTER);
        Stage.StepSeconds(1);
        Assert.Equal((1, true), (answers, Alert.IsOpen()));
    }

    [Fact]
    public void A_help_balloon_goes_when_a_modal_covers_what_it_points_at()
    {
        UIBalloonHelpViewController balloon = UIBalloonHelpViewController.Instance;
        // Tapping is switched off, so the modal presented below is what has to make the balloon
        // go.
        balloon.Display("Press here", Stage.Add(new Button { Width = 100, Height = 100 }).Rect, TooltipSide.TOP, default, 0, 0,
            dismissWithTap: false, onClose: null);
        Stage.StepSeconds(1);
        UIManager.PresentModal(screens.AddModal("Modal"));
        Stage.StepSeconds(1);
        Assert.False(balloon.IsOpen());
    }

    [Fact]
    public void An_alert_can_be_answered_while_a_lesson_locks_everything_else()
    {
        Button lesson = Stage.Add(new Button());
        // From here on input is limited to the lesson button and its children; the alert's button
        // has to be exempt, or the player would be stuck behind it.
        CustomInputModule.Instance.AllowOnly(lesson, lesson.SceneObject, withChildren: true);
        Alert.Show("Connection lost", [AlertButton.Ok(null, true)], false);
        Stage.StepSeconds(1);
        Assert.True(Stage.CanClick(UIManager.Instance.overlayUI.SceneObject.GetBelow<EmberButton>()!));

        // Loading a scene takes the open alert away without an answer.
        Scenes.Load("Menu", _ => { });
        Stage.StepSeconds(1);
        Assert.False(Alert.IsOpen());
    }

    [Fact]
    public void One_hide_ends_any_number_of_shows_and_the_back_key_waits()
    {
        SpinnerViewController spinner = SpinnerViewController.Instance;
        TestModal modal = screens.AddModal("Modal");
        UIManager.PresentModal(modal);
        // Shows are not counted: after two of them a single Hide must be enough. While the spinner
        // is up, Escape must not reach the modal beneath it.
        spinner.Show();
        spinner.Show();
        Stage.Press(Key.ESCAPE);
        Stage.StepSeconds(1);
        Assert.True(modal.IsOpen());

        spinner.Hide();
        Stage.Press(Key.ESCAPE);
        Stage.StepSeconds(1);
        Assert.Equal((false, false), (spinner.IsOpen, modal.IsOpen()));
    }

    [Fact]
    public void The_back_key_lives_on_after_an_alert_that_came_twice()
    {
        TestModal modal = screens.AddModal("Modal");
        UIManager.PresentModal(modal);
        // The alert is shown on both sides of the spinner's Show, so the two overlap instead of
        // nesting neatly. If either left its hold on the back key behind, the Escape at the end
        // would not reach the modal.
        Alert.Show("One", [AlertButton.Ok(null, true)], false);
        SpinnerViewController.Instance.Show();
        Alert.Show("Two", [AlertButton.Ok(null, true)], false);
        SpinnerViewController.Instance.Hide();
        Alert.Close();
        Stage.StepSeconds(1);
        Stage.Press(Key.ESCAPE);
        Stage.StepSeconds(1);
        Assert.False(modal.IsOpen());
    }

    [Fact]
    public void An_answer_counts_once_however_often_it_is_clicked()
    {
        int answers = 0;
        Alert.Show("Buy?", [AlertButton.Yes(() => answers++, true)], false);
        Stage.StepSeconds(1);
        EmberButton yes = UIManager.Instance.overlayUI.SceneObject.GetBelow<EmberButton>()!;
        // Nothing is stepped between the two clicks, so the second arrives while the alert may
        // still be on its way out. It must not run the action again.
        Stage.Click(yes);
        Stage.Click(yes);
        Assert.Equal(1, answers);
    }

    [Fact]
    public void Toasts_come_one_after_the_other()
    {
        // The toast is inactive until something is shown, so the search has to include inactive
        // objects.
        Toast toast = UIManager.Instance.overlayUI.SceneObject.GetBelow<Toast>(includeInactive: true)!;
        foreach (string text in new[] { "One", "Two", "Two" })
            ToastViewController.Instance.Show(text);

        List<string> seen = [];
        // Looks at every single frame for 540 frames, so that even a short gap between two toasts
        // is noticed.
        for (int i = 0; i < 60 * 9; i++)
        {
            string now = toast.SceneObject.ActiveInHierarchy ? toast.Text : "";
            // Only changes are recorded. The two equal toasts therefore count as two only if the
            // toast disappears between them.
            if (seen.Count == 0 || seen[^1] != now)
                seen.Add(now);
            Stage.Step();
        }

        // Drops the gaps but keeps the last entry, which must be empty because the last toast has
        // to go as well. For example "", One, "", Two, "", Two, "" becomes One, Two, Two, "".
        Assert.Equal(["One", "Two", "Two", ""], seen.Where((text, i) => text.Length > 0 || i == seen.Count - 1));
    }

    [Theory]
    [InlineData(TooltipSide.TOP)]
    [InlineData(TooltipSide.BOTTOM_LEFT)]
    [InlineData(TooltipSide.TOP_RIGHT)]
    [InlineData(TooltipSide.RIGHT)]
    public void A_balloon_stays_on_the_screen_and_beside_what_it_explains(TooltipSide side)
    {
        // Stands close to the left edge, where a balloon on the wished side may find too little
        // room.
        Box corner = Stage.Add(new Box { Place = Place.At(Spot.LEFT, 60, 0, 200, 100) });
        UIBalloonHelpViewController help = UIBalloonHelpViewController.Instance;
        int closed = 0;
        help.Display("You can't attack an ally", corner.Rect, side, Vector2.Zero, 2, 1500, false, () => closed++);
        Stage.StepSeconds(1);

        HelpBalloon balloon = UIManager.Instance.overlayUI.SceneObject.GetBelow<HelpBalloon>()!;
        Assert.True(Corner(balloon, 0).X >= 0);
        // Corner 0 is the lower left and corner 2 the upper right, with Y growing upwards. The
        // balloon is apart if it lies wholly above, wholly below or wholly to the right of the
        // box.
        bool isApart = Corner(balloon, 0).Y > Corner(corner, 2).Y || Corner(balloon, 2).Y < Corner(corner, 0).Y || Corner(balloon, 0).X > Corner(corner, 2).X;
        Assert.True(isApart);
        // Three seconds have now passed since Display, more than the 2 it was given, so the
        // balloon has closed by itself and reported that once.
        Stage.StepSeconds(2);
        Assert.Equal((false, 1), (help.IsOpen(), closed));
    }

    [Fact]
    public void A_balloon_covers_no_alert()
    {
        Widget target = Stage.Add(new Box { Place = Place.At(Spot.CENTRE) });
        Alert.Tell("Connection lost");
        Stage.StepSeconds(1);
        EmberButton ok = UIManager.Instance.overlayUI.SceneObject.GetBelow<EmberButton>()!;
        // A text of 2000 letters and a shift of 1000 make the balloon big and move it far from its
        // target, so that it would get in the way of the alert's button if it were allowed to.
        UIBalloonHelpViewController.Instance.Display(new string('m', 2000), target.Rect, TooltipSide.TOP, new Vector2(0, -1000), 0, 1500,
            dismissWithTap: true, onClose: null);
        Stage.StepSeconds(1);
        Assert.True(Stage.CanClick(ok));
    }

    [Fact]
    public void A_balloon_that_is_tapped_as_its_time_runs_out_goes_once()
    {
        Box target = Stage.Add(new Box { Place = Place.Centre(300, 200) });
        UIBalloonHelpViewController help = UIBalloonHelpViewController.Instance;
        int closed = 0;
        help.Display("Your chest opens tomorrow", target.Rect, TooltipSide.TOP, Vector2.Zero, 2, 1500, true, () => closed++);
        Stage.StepSeconds(1);
        // Two calls to Hide, and then the end of the display time during the next two seconds, all
        // try to close the same balloon; onClose may run for only one of them.
        help.Hide();
        help.Hide();
        Stage.StepSeconds(2);
        Assert.Equal(1, closed);
    }

    [Fact]
    public void The_captain_turns_a_page_at_each_tap_but_not_at_once()
    {
        CaptainViewController captain = CaptainViewController.Instance;
        int taps = 0;
        captain.Clicked += () => taps++;
        captain.ShowCaptain(["One", "Two", "Three"], new Vector2(400, -457), hideOnClick: true, catchClicks: true, showTapToContinue: true);
        // A tap right after the captain appears is ignored, so a click left over from before can't
        // skip the first page.
        Tap();
        Assert.Equal(0, taps);

        Stage.StepSeconds(0.6);
        Tap();
        // Two counted taps lead from page one to page three, which is still showing. The third tap
        // finds no further page and hides the captain, because hideOnClick is set.
        Tap();
        Assert.Equal((2, true), (taps, captain.IsVisible()));
        Tap();
        Stage.StepSeconds(1);
        Assert.Equal((3, false), (taps, captain.IsVisible()));

        // Taps a fixed point of the screen, not the captain himself.
        void Tap() => Stage.Click(new Vector2(1800, 1000));
    }

    [Fact]
    public void The_light_glides_and_the_hand_follows_what_moves()
    {
        Box target = Stage.Add(new Box { Place = Place.Centre(300, 200) });
        CutoutViewController cutout = CutoutViewController.Instance;
        cutout.Show();
        cutout.AnimateCutout(target.Rect, new Vector2(400, 300));
        // The flag is true only during the glide; code that waits for the light can rely on it
        // turning false.
        Assert.True(cutout.highlighting);
        Stage.StepSeconds(0.5);
        Assert.False(cutout.highlighting);
        // The hole takes the size that was asked for, 400, and not the target's own width of 300.
        Assert.Equal(400, UIManager.Instance.modalUI.SceneObject.GetBelow<CutoutMaskImage>()!.Hole.Width);

        HandIndicatorViewController hand = HandIndicatorViewController.Instance;
        hand.PointFingerOn(target.SceneObject, HandDirection.LEFT, Vector2.Zero, HandIndicatorViewController.DEFAULT_SORT_ORDER, follow: true);
        bool isDone = false;
        // The condition is asked again as time passes, so setting isDone later is enough to hide
        // the hand.
        hand.HideOn(() => isDone);
        Stage.StepSeconds(1);
        Vector2 tip = hand.Tip;
        // The hand must survive its target being first inactive and then destroyed: it keeps its
        // last place, stays open and raises no error until the condition holds.
        target.Active = false;
        Stage.Step(2);
        Assert.Equal(tip, hand.Tip);
        target.SceneObject.Destroy();
        Stage.StepSeconds(1);
        Assert.True(hand.IsOpen());
        isDone = true;
        Stage.StepSeconds(1);
        Assert.False(hand.IsOpen());
        Assert.Empty(Stage.Errors);
    }

    [Fact]
    public void The_light_and_the_hand_stay_with_their_target_when_the_window_changes()
    {
        Box target = Stage.Add(new Box { Place = Place.At(Spot.RIGHT, 100, 0, 300, 200) });
        CutoutViewController cutout = CutoutViewController.Instance;
        HandIndicatorViewController hand = HandIndicatorViewController.Instance;
        cutout.Show();
        cutout.AnimateCutout(target.Rect, new Vector2(400, 300));
        hand.PointFingerOn(target.SceneObject, HandDirection.LEFT, Vector2.Zero, HandIndicatorViewController.DEFAULT_SORT_ORDER, follow: false);
        Stage.StepSeconds(0.5);
        // A new size with another shape moves a target that is anchored to the right, so light and
        // hand have to be placed again. This must hold even with follow set to false.
        Screen.SetSize(1440, 1080);
        Stage.Step(2);

        CutoutMaskImage cover = UIManager.Instance.modalUI.SceneObject.GetBelow<CutoutMaskImage>()!;
        // The hole is measured from the cover's upper left corner with Y downwards, while ToLocal
        // measures from the middle with Y upwards. In a cover 1000 wide, a hole with its middle at
        // 700 lies at 700 - 500 = 200.
        Vector2 light = new(cover.Hole.MidX - cover.Width / 2, cover.Height / 2 - cover.Hole.MidY);
        Vector2 middle = UIManager.Instance.modalUI.ToLocal(new Vector3(TestStage.MiddleOf(target), 0));
        Assert.Equal(middle.X, light.X, 1);
        Assert.Equal(middle.Y, light.Y, 1);
        // The fingertip is turned into the target's own coordinates, so being inside its rectangle
        // means that the hand still touches it.
        Assert.True(target.Rect.Contains(target.ToLocal(new Vector3(hand.Tip, 0))));
    }

    public void Dispose() => screens.Dispose();

    private static Vector3 Corner(Widget widget, int index)
    {
        Span<Vector3> corners = stackalloc Vector3[4];
        // GetWorldCorners fills a buffer of four, so index must be from 0 to 3.
        widget.Rect.GetWorldCorners(corners);
        return corners[index];
    }
}
