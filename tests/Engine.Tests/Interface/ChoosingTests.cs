/*
 * Checks drop-down choices, ranges, scrolling lists and paging by driving a TestStage with clicks,
 * drags and keys. Small subclasses at the end supply what the abstract controls leave open, and
 * two helpers build the common layouts. The pointer works in screen pixels and the layout in
 * units, two to a pixel, so a drag of 140 moves a list by 280. Layout, gliding and snapping
 * advance with the stage's steps, so tests step it before reading the results.
 */
using System.Numerics;

namespace EmberAndOath.Engine.Tests;

public class ChoosingTests
{
    [Theory]
    [InlineData(Spot.TOP, 5)]
    [InlineData(Spot.BOTTOM, 5)]
    [InlineData(Spot.BOTTOM_RIGHT, 100)]
    public void An_open_list_stays_on_the_screen_and_above_everything(Spot spot, int count)
    {
        using var stage = new TestStage();
        DropDown choice = Add(stage, spot, count);
        // A canvas of high order covers the upper 900 units, so the list must come out above this
        // one too.
        stage.Add(new Canvas("Modals", 1000)).AddChild(new TouchArea { Place = Place.Top(900) });
        choice.Open();
        stage.Step();

        Span<Vector3> corners = stackalloc Vector3[4];
        choice.list!.Rect.GetWorldCorners(corners);
        // Two opposite corners are enough to bound the list. With 100 choices it asks for 10,000
        // units, so it has to be shortened, not just moved.
        Assert.InRange(corners[0].X, 0, 1920);
        Assert.InRange(corners[0].Y, 0, 1080);
        Assert.InRange(corners[2].X, 0, 1920);
        Assert.InRange(corners[2].Y, 0, 1080);
        Assert.True(Pointers.CanReach(choice.list.SceneObject, TestStage.MiddleOf(choice.list)));
        Assert.False(stage.CanClick(choice));
    }

    [Fact]
    public void A_click_elsewhere_closes_the_list_and_does_nothing_else()
    {
        using var stage = new TestStage();
        DropDown choice = Add(stage, Spot.TOP, 3);
        var button = stage.Add(new Button { Place = Place.At(Spot.BOTTOM_LEFT, 0, 0, 400, 100) });
        int clicks = 0;
        button.onClick += () => clicks++;
        stage.Click(choice);
        Assert.True(choice.IsOpen);
        // The first click outside is used up by closing the list, so the button hears nothing
        // until the second.
        stage.Click(button);
        Assert.Equal((false, 0), (choice.IsOpen, clicks));
        stage.Click(button);
        Assert.Equal(1, clicks);
    }

    [Fact]
    public void Keys_choose_with_the_list_open_or_closed()
    {
        using var stage = new TestStage();
        DropDown choice = Add(stage, Spot.TOP, 5);
        var chosen = new List<int>();
        choice.onValueChanged += chosen.Add;
        stage.Press(Key.TAB);
        // Nothing is chosen at first, so the two presses choose 0 and then 1 while the list is
        // closed.
        stage.Press(Key.DOWN);
        stage.Press(Key.DOWN);
        stage.Press(Key.ENTER);
        // In an open list keys only move the mark: END goes to 4 while the value stays 1. UP then
        // marks 3, and SPACE takes it and closes the list.
        stage.Press(Key.END);
        Assert.Equal((true, 1), (choice.IsOpen, choice.Value));
        stage.Press(Key.UP);
        stage.Press(Key.SPACE);
        Assert.Equal((false, 3), (choice.IsOpen, choice.Value));
        stage.Press(Key.ENTER);
        stage.Press(Key.HOME);
        // Leaving with TAB closes the list without taking the marked first choice, so no further
        // value is heard.
        stage.Press(Key.TAB);
        Assert.False(choice.IsOpen);
        choice.SetSilently(ChoiceControl.NOTHING);
        Assert.Null(choice.Chosen);
        Assert.Equal([0, 1, 3], chosen);
    }

    [Fact]
    public void A_range_keeps_to_whole_numbers_and_its_ends()
    {
        using var stage = new TestStage();
        var range = stage.Add(new Range { Min = 0, Max = 10, HasWholeNumbers = true, Place = Place.Centre(1100, 100) });
        var heard = new List<float>();
        range.onValueChanged += heard.Add;
        // The knob's middle can travel 1100 - 100 = 1000 units, or 500 pixels, so its left end is
        // 250 pixels from the middle and one whole number takes 50.
        Vector2 left = TestStage.MiddleOf(range) - new Vector2(250, 0);
        // 160 / 50 = 3.2, which is rounded to 3.
        stage.Click(left + new Vector2(160, 0));
        stage.Press(Key.RIGHT);
        // Ends at 4.1, which rounds to the present 4, so no change is reported.
        stage.Drag(left + new Vector2(200, 0), left + new Vector2(205, 0));
        stage.Drag(left + new Vector2(200, 0), left + new Vector2(2000, 0), steps: 1);
        stage.Press(Key.RIGHT);
        // The value is brought up to the lower end, 0, and the listener does not hear of it.
        range.SetSilently(-5);
        Assert.Equal([3, 4, 10], heard);
        Assert.Equal(0, range.Value);
    }

    [Fact]
    public void A_paged_list_rests_only_on_pages()
    {
        using var stage = new TestStage();
        (ScrollView view, PageSnap pages) = AddPages(stage);
        stage.Step();
        Vector2 middle = TestStage.MiddleOf(view);

        // 280 of 400 units is more than half a page, so the list goes on to page 1.
        stage.Drag(middle, middle - new Vector2(140, 0), steps: 40);
        stage.StepSeconds(1);
        Assert.Equal((1, 400), (pages.CurrentPage, view.Scrolled.X));
        // The hand alone moves it 160 units, to 1.4 pages, which would fall back to page 1.
        // Arriving at page 2 or later shows that the speed counts.
        stage.Drag(middle, middle - new Vector2(80, 0), steps: 3);   // a throw goes further than the hand
        stage.StepSeconds(1);
        Assert.InRange(pages.CurrentPage, 2, 4);
        Assert.Equal(pages.CurrentPage * 400, view.Scrolled.X);
        // A page beyond the end becomes the last one: 4 * 400 = 1600.
        pages.GoTo(99);
        stage.StepSeconds(1);
        Assert.Equal((4, 1600), (pages.CurrentPage, view.Scrolled.X));
        stage.Input.TurnWheel(new Vector2(0, 1));
        stage.StepSeconds(1);
        Assert.Equal(3, pages.CurrentPage);
    }

    [Fact]
    public void A_gliding_list_keeps_its_speed_when_its_content_is_shifted()
    {
        float[] ways = new float[2];
        // The first round glides undisturbed and gives the distance to compare with; the second
        // shifts the content by 3000 units during the glide.
        for (int i = 0; i < 2; i++)
        {
            using var stage = new TestStage();
            var view = stage.Add(new ScrollView { Place = Place.Centre(800, 1000), Content = new Box { Width = 800, Height = 20_000 } });
            view.Scrolled = new Vector2(0, 5000);
            Vector2 middle = TestStage.MiddleOf(view);
            stage.Drag(middle, middle + new Vector2(0, 200));
            Assert.True(view.Velocity.Y > 100);
            float before = view.Scrolled.Y;
            stage.Step(5);
            int shift = i * 3000;
            view.Scrolled += new Vector2(0, shift);
            stage.StepSeconds(4);
            // The shift is taken out again, leaving the distance covered by the glide itself.
            ways[i] = view.Scrolled.Y - shift - before;
        }

        Assert.True(ways[0] > 100);
        Assert.Equal(ways[0], ways[1], 1f);
    }

    [Fact]
    public void A_list_that_became_shorter_does_not_stay_out_of_sight()
    {
        using var stage = new TestStage();
        var rows = new Box { Width = 800, Height = 5000 };
        ScrollView view = stage.Add(new ScrollView { Place = Place.Centre(800, 1000), Content = rows });
        view.Scrolled = new Vector2(0, 4000);
        rows.Height = 1200;
        stage.StepSeconds(1);
        // 1200 units of content in a view of 1000 leave 200 to scroll.
        Assert.Equal(200, view.Scrolled.Y);

        Vector2 middle = TestStage.MiddleOf(view);
        stage.Input.MoveMouse(middle);
        stage.Step();
        // The drag is made step by step, because the view has to be hidden before the button is
        // released.
        stage.Input.Press(MouseButton.LEFT);
        stage.Step();
        stage.Input.MoveMouse(middle - new Vector2(0, 300));
        stage.Step();
        view.Active = false;   // in the middle of a drag beyond its end
        stage.Input.Release(MouseButton.LEFT);
        stage.Step();
        view.Active = true;
        stage.StepSeconds(1);
        Assert.Equal(0, view.Scrolled.Y);

        view.Height = 1150;
        view.Scrolled = new Vector2(0, 50);
        // The view is now taller than its content of 1200, so the 50 units scrolled before must go
        // back to 0.
        view.Height = 2000;
        stage.StepSeconds(1);
        Assert.Equal(0, view.Scrolled.Y);
    }

    [Fact]
    public void A_page_stays_in_the_middle_when_the_window_changes()
    {
        using var stage = new TestStage();
        (ScrollView view, PageSnap pages) = AddPages(stage);
        stage.Step();
        pages.GoTo(2, isImmediate: true);
        view.Width = 600;
        stage.Step();
        // Page 2 has its middle at 300 + 2 * 400 + 200 = 1300. Less half of the new width, 300,
        // this gives 1000, where the old width gave 800.
        Assert.Equal((2, 1000), (pages.CurrentPage, view.Scrolled.X));
    }

    private static (ScrollView, PageSnap) AddPages(TestStage stage)
    {
        // The padding of 300 is what a page of 400 leaves free on each side of a view of 1000, so
        // the first and last page can stand in the middle and page n rests at n * 400.
        var row = new Row { FitsWidth = true, Padding = new Edges(300, 0) };
        for (int i = 0; i < 5; i++)
            row.AddChild(new Box { Width = 400, Height = 300 });
        var pages = new PageSnap();
        return (stage.Add(new ScrollView { Horizontal = true, Vertical = false, Place = Place.Centre(1000, 300), Content = row, Behaviours = [pages] }), pages);
    }

    private static DropDown Add(TestStage stage, Spot spot, int count) => stage.Add(new DropDown
    {
        Place = Place.At(spot, 0, 0, 400, 100), Choices = [.. Enumerable.Range(0, count).Select(i => new Choice(i.ToString()))],
    });

    private sealed class DropDown : ChoiceControl
    {
        /// <summary>
        /// Keeps the list last built, so tests can measure it. It is null until the control has
        /// been opened.
        /// </summary>
        public Widget? list;

        protected override Widget BuildList() => list = new TouchArea { Width = 600, Height = Choices.Count * 100 };

        /// <summary>
        /// Tests read the value and not the look of the mark, so there is nothing to show.
        /// </summary>
        protected override void ShowMarked(int choice) { }
    }

    private sealed class Range : RangeControl
    {
        protected override float KnobWidth => 100;
    }
}
