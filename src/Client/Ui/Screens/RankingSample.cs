namespace EmberAndOath.Client;

// A page with a list of any length, whose rows differ in height.

internal sealed class RankingView : View
{
    public InfiniteScroll<RankingRow, RankingEntry> list = null!;

    public static RankingView Build(SceneObject parent, string symbol)
    {
        var view = new RankingView();
        var rows = new Column { FitsHeight = true, Spacing = ListRow.GAP, Across = Align.STRETCH, Padding = new Edges(Panel.MARGIN) };
        parent.AddChild(new Page(view)
        {
            Children =
            [
                new Panel
                {
                    Place = Place.Fill(560, 150, 560, 300),
                    Children =
                    [
                        new SymbolImage { Symbol = symbol, Place = Place.At(Spot.TOP_LEFT, 80, 60, 120, 120) },
                        new ScrollView { Place = Place.Fill(20, 220, 20, 20), Content = rows },
                    ],
                },
            ],
        });
        view.list = new InfiniteScroll<RankingRow, RankingEntry>(rows, () => new RankingRow(), 100, 1.25f);
        return view;
    }

    protected override void Update() => list.Update();
}

internal sealed class RankingViewController(SceneObject parent, string symbol) : UIViewController
{
    private RankingView view = null!;

    public override void Open()
    {
        base.Open();
        view.Show();
        view.list.Reset();
        view.list.Init(Enumerable.Range(0, 5000).Select(row => new RankingEntry(row)), 5000, 0);
    }

    public override void Close(Action? OnFinish) => base.Close(() => view.Hide(OnFinish));

    protected override void Awake()
    {
        base.Awake();
        view = RankingView.Build(parent, symbol);
        viewGo = view.SceneObject;
    }
}

internal sealed record RankingEntry(int Row) : InfiniteScrollEntry
{
    public int GetPosition() => Row;
}

internal sealed class RankingRow : Widget, InfiniteScrollItem<RankingEntry>
{
    private readonly ListRow row;
    private readonly Label label;

    public RankingRow()
    {
        AddChild(row = new ListRow { Place = Place.Fill() });
        row.AddChild(label = new Label { Place = Place.Fill(40, 0, 40, 0) });
    }

    public void Initialize(int position) => label.Text = $"{position + 1}.";

    public void Initialize(RankingEntry entry)
    {
        row.IsOwn = entry.Row == 4;
        label.Format = TextStyle.BODY.In(row.TextColor);
        label.Text = $"{entry.Row + 1}.   Player {entry.Row * 7919 % 10007}";
        Height = entry.Row % 5 == 0 ? 2 * ListRow.HEIGHT : ListRow.HEIGHT;
    }

    public float GetHeight() => Height;
}
