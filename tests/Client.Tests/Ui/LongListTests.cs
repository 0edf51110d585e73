/*
 * Checks a scrolling list that keeps views for only a small part of its rows and reuses them as
 * the player scrolls. The constructor builds a view with a column inside and a component that
 * updates the list on every frame, so rows come and go while a test steps the stage. Tests start
 * the list with Init, scroll by wheel, jump or bar, and use AssertWhole to find gaps. Two tests
 * put in a list that fetches its rows from a small server, whose answers can be held back.
 */
using System.Numerics;

namespace EmberAndOath.Client.Tests;

public sealed class LongListTests : IDisposable
{
    private const int ROWS = 5000;

    private readonly TestStage stage = new();
    private readonly ScrollView view;
    private readonly Column content;
    /// <summary>
    /// Not readonly, because some tests put in a list with a data provider.
    /// </summary>
    private InfiniteScroll<Line, Entry> list;

    public LongListTests()
    {
        content = new Column { FitsHeight = true, Spacing = 10 };
        view = stage.Add(new ScrollView { Place = Place.Centre(1000, 1000), Content = content });
        list = new InfiniteScroll<Line, Entry>(content, () => new Line(), 100, 1.25f);
        // The lambda reads the field on each frame, so a list that is put in later is updated as
        // well.
        stage.Root.Add(new EveryFrame(() => list.Update()));
    }

    [Fact]
    public void Any_row_can_be_reached_and_few_views_serve_them_all()
    {
        list.Init(Entries(ROWS), ROWS, 0);
        AssertWhole();
        // Checked after every turn, since a gap might last only until the next rows arrive.
        for (int i = 0; i < 600; i++)
        {
            view.OnWheel(Wheel(-30));
            stage.Step(2);
            AssertWhole();
        }

        Assert.InRange(list.GetActiveItems()[0].Row, 1000, ROWS);
        // More than a thousand rows have gone by, yet the column holds at most 60 children: the
        // views are reused.
        Assert.InRange(content.SceneObject.ChildCount, 10, 60);

        for (int i = 0; i < 2000 && list.GetActiveItems()[0].Row > 0; i++)
        {
            view.OnWheel(Wheel(30));
            stage.Step(2);
            AssertWhole();
        }

        // Row 0 may have a view while it is still above the visible part, so scrolling goes on to
        // offset 0.
        stage.StepUntil(() => { view.OnWheel(Wheel(30)); return view.Scrolled.Y == 0; });
        Assert.Equal(0, list.GetActiveItems()[0].Row);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(0.5f)]
    [InlineData(1)]
    public void The_scroll_bar_reaches_every_part_at_once(float share)
    {
        list.Init(Entries(ROWS), ROWS, 100);
        stage.Step(5);
        // The whole way is the height left out above, the present scroll range and the height left
        // out below.
        list.JumpTo(share * (list.HeightAbove + view.Range.Y + list.HeightBelow));
        stage.Step(20);

        AssertWhole();
        // Row heights differ, so a jump lands only near its row. For a share of 0.5 the aim is
        // 2499.5, and rows 2250 to 2749 pass.
        Assert.Contains(list.GetActiveItems(), line => Math.Abs(line.Row - share * (ROWS - 1)) < ROWS * 0.05f);
    }

    [Fact]
    public void The_scroll_bar_leads_down_and_up_again_in_one_drag()
    {
        var rows = stage.Add(new LongList<Line, Entry> { Place = Place.Centre(1000, 1000) });
        rows.Show(Entries(ROWS));
        stage.Step(5);
        ScrollBar bar = rows.SceneObject.GetAllBelow<ScrollBar>().Single();
        // The pointer goes near the top of the bar before the button is pressed, so that the drag
        // begins there.
        DragTo(0.02f);
        stage.Input.Press(MouseButton.LEFT);
        stage.Step();

        // Select is lazy: the drags run one after another while Assert.Equal reads them, all with
        // the button held. Release must therefore stay below this statement.
        Assert.Equal([ROWS / 2, ROWS - 1, ROWS / 2, 0], new[] { 0.5f, 1, 0.5f, 0 }.Select(DragTo),
            (expected, actual) => Math.Abs(expected - actual) < ROWS * 0.05f);
        stage.Input.Release(MouseButton.LEFT);

        int DragTo(float share)
        {
            // Y grows upwards, so share 0 is the top edge and 1 the bottom; X lies just inside the
            // bar.
            Vector3 place = bar.Transform.ToWorld(new Vector3(bar.Rect.Min.X + 1, float.Lerp(bar.Rect.Max.Y, bar.Rect.Min.Y, share), 0));
            stage.Input.MoveMouse(new Vector2(place.X, place.Y));
            stage.Step(2);
            return rows.Items[0].Row;
        }
    }

    [Fact]
    public void Rows_stay_where_they_are_while_others_come_above_them()
    {
        list.Init(Entries(ROWS), ROWS, 500);
        stage.Step();
        Line first = list.GetActiveItems()[0];
        // The same view is measured before and after, so rows added above it must be balanced by
        // the scroll offset.
        float before = first.Transform.Position.Y;
        stage.Step(20);
        Assert.Equal(before, first.Transform.Position.Y, 1);
        Assert.True(list.GetActiveItems()[0].Row < 500);
    }

    [Fact]
    public void A_short_list_shows_all_and_nothing_moves_under_a_finger()
    {
        list.Init(Entries(3), 3, 0);
        stage.Step(10);
        Assert.Equal([0, 1, 2], list.GetActiveItems().Select(row => row.Row));

        list.Reset();
        list.Init(Entries(ROWS), ROWS, 0);
        int shown = list.GetActiveItems().Count;
        // While the button is held the number of views must not change; the growth after the
        // release shows that more rows were waiting.
        stage.Input.Press(MouseButton.LEFT);
        stage.Step(10);
        Assert.Equal(shown, list.GetActiveItems().Count);
        stage.Input.Release(MouseButton.LEFT);
        stage.Step(10);
        Assert.True(list.GetActiveItems().Count > shown);
    }

    [Fact]
    public void What_is_missing_is_fetched_and_put_in_where_it_belongs()
    {
        var server = new Server();
        list = new InfiniteScroll<Line, Entry>(content, () => new Line(), 20, 1, dataProvider: server);
        list.Init([], 100, 0);
        // No frame has run since Init, so the rows are still placeholders; the server is asked
        // during the steps below.
        Assert.All(list.GetActiveItems(), row => Assert.False(row.IsKnown));
        stage.Step(3);
        Assert.All(list.GetActiveItems(), row => Assert.True(row.IsKnown));
        stage.StepSeconds(1);
        // No starting row was asked for twice, although the list is updated on every frame.
        Assert.Equal(server.Asked.Distinct(), server.Asked);
    }

    [Fact]
    public void An_answer_for_an_earlier_list_is_not_shown_in_the_next()
    {
        var server = new Server { IsSlow = true };
        list = new InfiniteScroll<Line, Entry>(content, () => new Line(), 20, 1, dataProvider: server);
        list.Init([], 100, 0);
        stage.Step();
        list.Reset();
        list.Init([], 100, 0);
        // No step follows the second Init, so Answer still belongs to the first list, and calling
        // it must leave the new placeholders alone.
        server.Answer!();
        Assert.All(list.GetActiveItems(), row => Assert.False(row.IsKnown));
    }

    public void Dispose() => stage.Dispose();

    private static Entry[] Entries(int count) => [.. Enumerable.Range(0, count).Select(row => new Entry(row))];

    // Without a gap in what the player sees, in order.
    private void AssertWhole()
    {
        // Fails on an empty list, and the last row is judged by ROWS, so this suits lists of that
        // full length.
        IReadOnlyList<Line> rows = list.GetActiveItems();
        Assert.Equal(Enumerable.Range(rows[0].Row, rows.Count), rows.Select(row => row.Row));
        float top = -view.Scrolled.Y;
        // A positive top is a gap above the rows, allowed only when they begin with row 0. Half a
        // unit is left for rounding.
        Assert.True(top <= 0.5f || rows[0].Row == 0);
        // The 10 is the column's spacing; rows must reach the lower edge unless the last one is
        // already there.
        Assert.True(top + rows.Sum(row => row.GetHeight() + 10) >= view.Height - 0.5f || rows[^1].Row == ROWS - 1);
    }

    /// <summary>
    /// Negative notches lead down the list. The step lets the pointer take up the movement before
    /// it is handed to OnWheel.
    /// </summary>
    private Pointer Wheel(float notches)
    {
        stage.Input.MoveMouse(TestStage.MiddleOf(view));
        stage.Input.TurnWheel(new Vector2(0, notches));
        stage.Step();
        return Pointers.Find(Pointer.MOUSE)!;
    }

    private sealed record Entry(int Row) : InfiniteScrollEntry
    {
        public int GetPosition() => Row;
    }

    private sealed class Line : Widget, InfiniteScrollItem<Entry>
    {
        public int Row { get; private set; }

        public bool IsKnown { get; private set; }

        public void Initialize(int position) => Show(position, isKnown: false);

        public void Initialize(Entry entry) => Show(entry.Row, isKnown: true);

        public float GetHeight() => Height;

        private void Show(int row, bool isKnown)
        {
            Row = row;
            IsKnown = isKnown;
            // Rows 0, 7, 14 and so on are taller, so positions can't be found by multiplying. The
            // height depends on the row alone, hence a placeholder doesn't change size when its
            // entry arrives.
            Height = row % 7 == 0 ? 220 : 90;
        }
    }

    private sealed class Server : InfiniteScrollDataProvider<Entry>
    {
        public readonly List<int> Asked = [];
        public bool IsSlow;
        public Action? Answer;

        public void GetData(int limit, int skip, Action<bool, IReadOnlyList<Entry>> callback)
        {
            Asked.Add(skip);
            // Kept before it is called, so a test with IsSlow can give the answer later, for the
            // range asked for at the time.
            Answer = () => callback(true, [.. Enumerable.Range(skip, limit).Select(row => new Entry(row))]);
            if (!IsSlow)
                Answer();
        }
    }

    private sealed class EveryFrame(Action action) : Component
    {
        protected override void Update() => action();
    }
}
