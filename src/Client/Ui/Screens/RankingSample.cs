/*
 * Shows a symbol above 5000 made-up entries, to try out a long list. Opening the controller hands
 * the entries to the list, and a RankingRow turns the number in its entry into text, format and
 * height.
 */
namespace EmberAndOath.Client;

// A page with a list of any length, whose rows differ in height.
internal sealed class RankingView : View
{
    public SymbolImage symbol = null!;
    public LongList<RankingRow, RankingEntry> list = null!;

    public static Page Build(RankingView view) => new(view)
    {
        Children =
        [
            new Panel
            {
                Place = Place.Fill(560, 150, 560, 300),
                Children =
                [
                    view.symbol = new SymbolImage { Place = Place.At(Spot.TOP_LEFT, 80, 60, 120, 120) },
                    view.list = new() { Place = Place.Fill(Panel.MARGIN, 220, Panel.MARGIN, 20) },
                ],
            },
        ],
    };
}

internal sealed class RankingViewController(string symbol) : UIViewController<RankingView>(RankingView.Build)
{
    public override void Open()
    {
        base.Open();
        view.symbol.Symbol = symbol;
        view.list.Show([.. Enumerable.Range(0, 5000).Select(row => new RankingEntry(row))]);
    }
}

internal sealed record RankingEntry(int Row) : InfiniteScrollEntry
{
    public int GetPosition() => Row;
}

internal sealed class RankingRow : ListRow, InfiniteScrollItem<RankingEntry>
{
    private readonly Label label = new() { Grow = 1 };

    public RankingRow() => Cells = [label];

    public void Initialize(int position) => label.Text = $"{position + 1}.";

    public void Initialize(RankingEntry entry)
    {
        // Rows count from zero, so the own row is the one that reads "5.".
        IsOwn = entry.Row == 4;
        label.Format = TextStyle.BODY.In(TextColor);
        // 10007 is prime, so no two of the 5000 names are equal: row 1 gives Player7919, row 2
        // gives 15838 - 10007, Player5831.
        label.Text = $"{entry.Row + 1}.   Player{entry.Row * 7919 % 10007}";
        // Rows 0, 5, 10 and so on are twice as high. GetHeight returns this value, so it fits the
        // entry only after this method has run.
        Height = entry.Row % 5 == 0 ? 2 * HEIGHT : HEIGHT;
    }

    public float GetHeight() => Height;
}
