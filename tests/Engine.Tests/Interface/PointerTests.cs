/*
 * Checks which control receives a mouse click, touch, key or drag when others cover it, fade out,
 * are masked or are forbidden by a rule. Tests place controls on a TestStage, feed its Input and
 * step frames, because input takes effect only as frames pass. Buttons made by AddButton share the
 * clicks counter, so a count that stays the same shows that none of them was pressed. Pointers
 * holds the static state: the current pointers and the touch rule.
 */
using System.Numerics;
using SkiaSharp;

namespace EmberAndOath.Engine.Tests;

public class PointerTests
{
    /// <summary>
    /// The test framework makes a new instance for each test, so this starts at 0.
    /// </summary>
    private int clicks;

    [Fact]
    public void A_click_needs_press_and_release_on_the_same_button_and_no_drag_between()
    {
        using var stage = new TestStage();
        Button button = AddButton(stage, Place.Centre(600, 300));
        stage.Click(button);
        Assert.Equal(1, clicks);

        Vector2 middle = TestStage.MiddleOf(button);
        // Press and release both happen, but far apart, so the count must stay at 1.
        stage.Drag(middle, middle + new Vector2(600, 0));
        Assert.Equal(1, clicks);

        button.Interactable = false;
        stage.Click(button);
        Assert.Equal(1, clicks);
        Assert.Equal(ControlState.DISABLED, button.State);
    }

    [Fact]
    public void A_disabled_control_covers_what_lies_behind_and_an_untouchable_group_does_not()
    {
        using var stage = new TestStage();
        Button behind = AddButton(stage, Place.Centre(600, 300));
        var group = new Group { Interactable = false };
        // This box comes later and so lies over the first button. Its own button has no handler;
        // only a click that falls through to the one behind is counted.
        stage.Add(new Box { Place = Place.Fill(), Behaviours = [group], Children = [new Button { Place = Place.Centre(600, 300) }] });
        stage.Click(behind);
        Assert.Equal(0, clicks);
        // Interactable = false still stops the click, while Touchable = false lets it through to
        // the button behind.
        group.Touchable = false;
        stage.Click(behind);
        Assert.Equal(1, clicks);
    }

    [Fact]
    public void Keys_reach_only_what_nothing_covers()
    {
        using var stage = new TestStage();
        Button button = AddButton(stage, Place.At(Spot.TOP, 0, 0, 600, 300));
        var field = stage.Add(new TextControl { Place = Place.At(Spot.BOTTOM, 0, 0, 600, 100) });
        // Tab gives the focus to the button, the first control added, and Enter then clicks it.
        stage.Press(Key.TAB);
        stage.Press(Key.ENTER);
        Assert.Equal(1, clicks);

        TouchArea cover = stage.Add(new TouchArea { Place = Place.Fill() });
        // The button had the focus, yet once covered it must ignore the key and lose the focus
        // too.
        stage.Press(Key.ENTER);
        Assert.Equal((1, false), (clicks, button.IsFocused));

        cover.Active = false;
        stage.Click(field);
        stage.Type("a");
        // Covered in the middle of typing, the field keeps "a", never gets "b" and lets go of the
        // focus.
        cover.Active = true;
        stage.Type("b");
        Assert.Equal(("a", false), (field.Text, field.IsFocused));
    }

    [Fact]
    public void What_is_on_its_way_out_covers_does_nothing_and_keeps_its_look()
    {
        using var stage = new TestStage();
        Button behind = AddButton(stage, Place.Centre(600, 300));
        var group = new Group { IsLeaving = true };
        var leaving = new Button { Place = Place.Centre(600, 300) };
        leaving.onClick += () => clicks++;
        stage.Add(new Box { Place = Place.Fill(), Behaviours = [group], Children = [leaving] });
        stage.Click(leaving);
        // Both buttons add to the same counter, so 0 means the click reached neither. The state is
        // HOVER and not DISABLED: a leaving group must not look switched off.
        Assert.Equal((0, ControlState.HOVER), (clicks, leaving.State));
        group.IsLeaving = false;
        stage.Click(leaving);
        Assert.Equal(1, clicks);
        Assert.False(stage.CanClick(behind));
    }

    [Fact]
    public void A_click_on_what_the_player_cannot_have_seen_yet_does_nothing()
    {
        using var stage = new TestStage();
        Button behind = AddButton(stage, Place.Centre(600, 300));
        var group = new Group { IsLeaving = true };
        var arriving = new Button { Place = Place.Centre(600, 300) };
        int arrivingClicks = 0;
        arriving.onClick += () => arrivingClicks++;
        Box page = stage.Add(new Box { Place = Place.Fill(), Behaviours = [group], Children = [arriving], Active = false });
        // Runs besides the counting handler from AddButton. The page appears in the middle of the
        // click, exactly over the button that opened it.
        behind.onClick += () =>
        {
            page.Active = true;
            group.IsLeaving = false;
        };
        stage.Click(behind);

        // The mouse still rests where the last click left it, now over the arriving button.
        ClickNow(stage, frameSeconds: 2);   // a slow machine, and the player clicks again before it has drawn the page
        ClickNow(stage, frameSeconds: 0.1);
        // Neither click counted, not even on the button behind, which stays at 1. The 2 seconds of
        // the slow frame alone must not make the page count as seen.
        Assert.Equal((1, 0), (clicks, arrivingClicks));
        ClickNow(stage, frameSeconds: 0.1);
        Assert.Equal((1, 1), (clicks, arrivingClicks));
    }

    [Fact]
    public void Touches_come_before_the_mouse_and_a_quick_tap_is_a_click()
    {
        using var stage = new TestStage();
        Button button = AddButton(stage, Place.Centre(600, 300));
        Vector2 middle = TestStage.MiddleOf(button);
        // The touch begins and ends before a frame has run, so the tap must not be lost. The mouse
        // is pressed on the same spot and never released, and must not add a second click.
        stage.Input.TouchBegan(7, middle);
        stage.Input.TouchEnded(7, middle);
        stage.Input.MoveMouse(middle);
        stage.Input.Press(MouseButton.LEFT);
        stage.Step(3);
        Assert.Equal(1, clicks);
    }

    [Fact]
    public void A_rule_lets_touches_skip_what_it_forbids_until_its_owner_is_gone()
    {
        using var stage = new TestStage();
        Button allowed = AddButton(stage, Place.Centre(600, 300));
        Button cover = AddButton(stage, Place.Centre(900, 500));
        // Without its counting handler the cover swallows clicks unnoticed, so clicks now speaks
        // for the allowed button alone.
        cover.onClick.Clear();
        var rule = new OnlyThis { Allowed = allowed.SceneObject };
        SceneObject owner = Scenes.Add(new SceneObject("tutorial", rule));
        Pointers.Rule = rule;

        // The cover is larger and lies on top, but the rule forbids it, so the click goes through
        // to the button below.
        stage.Click(allowed);
        Assert.Equal(1, clicks);
        // A forbidden control still counts as interface, even though touches skip it.
        Assert.True(Pointers.IsOverInterface(Vector2.Zero + TestStage.MiddleOf(cover)));

        // The rule is a component of this object and ends with it. The cover then takes the click
        // again and the count stays at 1.
        owner.Destroy();
        stage.Step();
        stage.Click(allowed);
        Assert.Equal(1, clicks);
    }

    [Fact]
    public void The_updates_of_the_frame_in_which_a_touch_begins_know_whether_it_is_over_the_interface()
    {
        using var stage = new TestStage();
        Button button = AddButton(stage, Place.Centre(600, 300));
        var watcher = new Watcher();
        Scenes.Add(new SceneObject("map", watcher));
        stage.Step();

        stage.Input.TouchBegan(1, TestStage.MiddleOf(button));
        // Lies at the corner, away from the button, so it begins outside the interface.
        stage.Input.TouchBegan(2, Vector2.One);
        stage.Step();
        // Only one frame has passed since the touches began, so the answer must already be there
        // when Update runs.
        Assert.Equal([(1L, true), (2L, false)], watcher.Seen);
    }

    [Fact]
    public void The_cover_around_a_hole_takes_no_touches()
    {
        using var stage = new TestStage();
        Button button = AddButton(stage, Place.Centre(600, 300));
        // The hole is far from the button, so the button lies under the dark part, which must let
        // the click through.
        stage.Add(new HoleCover { Place = Place.Fill(), Color = new SKColorF(0, 0, 0, 0.7f), Hole = SKRect.Create(0, 0, 10, 10) });
        Assert.True(stage.CanClick(button));
    }

    [Fact]
    public void What_a_mask_hides_can_not_be_touched()
    {
        using var stage = new TestStage();
        var window = stage.Add(new Box { Place = Place.Centre(400, 200), Behaviours = [new Mask()] });
        // The window reaches from -200 to 200 around its centre and the button from 100 to 500, so
        // the button's middle is cut off by the mask.
        Button button = window.AddChild(new Button { Place = Place.At(Spot.CENTRE, 300, 0, 400, 100) });
        Assert.False(stage.CanClick(button));
        button.Rect.AnchoredPosition = Vector2.Zero;
        Assert.True(stage.CanClick(button));
    }

    [Fact]
    public void A_list_scrolls_by_wheel_and_drag_and_a_drag_presses_nothing()
    {
        using var stage = new TestStage();
        var column = new Column { FitsHeight = true, Across = Align.STRETCH };
        for (int i = 0; i < 40; i++)
        {
            var button = new Button { Height = 100 };
            button.onClick += () => clicks++;
            column.AddChild(button);
        }

        var scroll = stage.Add(new ScrollView { Place = Place.Centre(800, 1000), Content = column });
        stage.Step();
        // 1 is the top and 0 the bottom. The step beforehand lets the column fit its 40 buttons.
        Assert.Equal(1, scroll.VerticalPosition);

        stage.Input.MoveMouse(TestStage.MiddleOf(scroll));
        stage.Input.TurnWheel(new Vector2(0, -2));
        stage.Step();
        // Two notches of the wheel make 80 units, 40 for each.
        Assert.Equal(80, scroll.Scrolled.Y);

        Vector2 middle = TestStage.MiddleOf(scroll);
        stage.Drag(middle, middle - new Vector2(0, 200));
        // Time for the spring to bring the list back to the top.
        stage.StepSeconds(3);
        Assert.Equal(0, clicks);
        Assert.Equal(1, scroll.VerticalPosition);   // dragged down at the top, it springs back

        scroll.VerticalPosition = 0;
        // 40 buttons of 100 make 4000 units, and the view shows 1000, which leaves 3000 to scroll.
        Assert.Equal(3000, scroll.Scrolled.Y);
    }

    /// <summary>
    /// Presses and releases within a single frame of the given length. It doesn't move the mouse,
    /// so the click falls where the pointer already is.
    /// </summary>
    private static void ClickNow(TestStage stage, double frameSeconds)
    {
        stage.Input.Press(MouseButton.LEFT);
        stage.Input.Release(MouseButton.LEFT);
        stage.Step(seconds: frameSeconds);
    }

    private Button AddButton(TestStage stage, Place place)
    {
        var button = new Button { Place = place };
        button.onClick += () => clicks++;
        return stage.Add(button);
    }

    private sealed class Watcher : Component
    {
        public (long, bool)[] Seen { get; private set; } = [];

        /// <summary>
        /// Replaced in each update, so Seen holds only the touches of the latest frame.
        /// </summary>
        protected override void Update() => Seen = [.. Pointers.All.Where(pointer => !pointer.IsMouse).Select(pointer => (pointer.Id, pointer.StartedOverInterface))];
    }

    private sealed class OnlyThis : Component, ITouchRule
    {
        /// <summary>
        /// The root of the part that may be touched; Allows refuses targets that are not below it.
        /// </summary>
        public required SceneObject Allowed { get; init; }

        public bool BlocksEverything => false;

        public bool Allows(SceneObject target) => target.IsBelow(Allowed);
    }
}
