/*
 * Checks three small UI behaviours on a TestStage: arrows that move a slider, a blinking box, and
 * a shortcut bar tied to a scroll view. xUnit creates a new instance of the class for each test,
 * so every test has its own stage, which Dispose clears away afterwards.
 */
namespace EmberAndOath.Client.Tests;

public sealed class SmallBehaviourTests : IDisposable
{
    private readonly TestStage stage = new();

    public void Dispose() => stage.Dispose();

    [Fact]
    public void Arrows_move_a_slider_to_its_end_and_the_label_follows()
    {
        Slider slider = stage.Add(new Slider { Min = 0, Max = 15 });
        Label label = stage.Add(new Label());
        label.SceneObject.Add(new SliderLabel { slider = slider, label = label });
        Button up = stage.Add(new Button { Behaviours = [new SliderArrow { slider = slider }] });
        Button down = stage.Add(new Button { Behaviours = [new SliderArrow { slider = slider, increment = -10 }] });
        stage.Step();
        Assert.Equal(("0", true, false), (label.Text, up.Interactable, down.Interactable));

        // Two presses end at exactly 15, so a step is cut off at Max. The arrow that can go no
        // further stops being interactable.
        up.Submit();
        up.Submit();
        Assert.Equal(("15", false, true), (label.Text, up.Interactable, down.Interactable));
    }

    [Fact]
    public void A_blink_is_gone_after_half_a_second_and_back_after_another()
    {
        Box box = stage.Add(new Box { Behaviours = [new SmoothBlink()] });
        // Four steps of 0.125 add up to exactly 0.5 in binary, so no rounding can leave the blink
        // just short of its turning point.
        stage.Step(4, 0.125);
        Assert.Equal(0, box.SceneObject.Get<Group>()!.Alpha);
        stage.Step(4, 0.125);
        Assert.Equal(1, box.SceneObject.Get<Group>()!.Alpha);
    }

    [Fact]
    public void Shortcuts_scroll_to_their_places_and_follow_the_scrolling()
    {
        Box[] places = [.. Enumerable.Range(0, 3).Select(i => new Box { Place = Place.At(Spot.LEFT, i * 1000, 0, 10, 10) })];
        ScrollView list = stage.Add(new ScrollView
        {
            Horizontal = true, Vertical = false, Place = Place.Centre(600, 200), Content = new Box { Width = 3000, Children = places },
        });
        var group = new ToggleGroup();
        Toggle[] toggles = [.. places.Select(_ => stage.Add(new Toggle { Group = group }))];
        list.SceneObject.Add(new ShortcutBarView { scrollRect = list, pivots = [.. places.Select(place => place.Rect)], toggles = toggles });
        stage.Step(2);
        Assert.True(toggles[0].IsOn);

        toggles[2].Submit();
        // The third place lies at 2000 and half the view is 300 wide, so 2000 - 300 = 1700 brings
        // it to the middle.
        Assert.Equal(1700, list.Scrolled.X);
        // The content can scroll by 3000 - 600 = 2400, and half of that is 1200.
        list.HorizontalPosition = 0.5f;
        stage.Step();
        Assert.Equal((true, 1200), (toggles[1].IsOn, list.Scrolled.X));
    }
}
