/*
 * Lays out the history tab: a head line with a title and a field for a match number, and the list
 * of matches below. Build assigns the public fields while it creates the widgets, so they can't be
 * used before it has run. The view controller then connects to them and hands the matches to
 * ShowEntries.
 */
namespace EmberAndOath.Client;

public sealed class MatchHistoryView : View
{
    /// <summary>
    /// The list starts 28 below HEAD. The hint next to the field is set off by FIELD_WIDTH + 76, so
    /// it moves along when the field's width changes.
    /// </summary>
    private const float HEAD = 104, FIELD_WIDTH = 1000;

    public Caption titleLabel = null!;
    public TextField matchIdInputField = null!;
    public LongList<MatchHistoryItem, MatchHistoryItemData> matchPool = null!;

    public static Page Build(MatchHistoryView view) => new(view)
    {
        Children =
        [
            view.matchPool = new(gap: 30)
            {
                Empty = Localization.Say(LocKey.PROFILE_NO_MATCHES), EmptySymbol = "Attack", Place = Place.Fill(0, HEAD + 28, 0, 0),
            },
            view.titleLabel = new Caption { Format = TextStyle.PANEL_TITLE, Place = Place.At(Spot.TOP_LEFT, 0, 0, 1400, HEAD) },
            new Caption
            {
                Text = Localization.Say(LocKey.PROFILE_WATCH_ANY_MATCH), Format = TextStyle.BODY.In(Palette.TEXT_QUIET).AtRight,
                Place = Place.At(Spot.TOP_RIGHT, FIELD_WIDTH + 76, 0, 860, HEAD),
            },
            view.matchIdInputField = new TextField
            {
                Placeholder = Localization.Prepare(MatchNumber.EXAMPLE), Symbol = "Search",
                Place = Place.At(Spot.TOP_RIGHT, ScrollList.BAR_WIDTH, 0, FIELD_WIDTH, HEAD),
            },
        ],
    };

    /// <summary>
    /// Sorts before numbering, so position 0 is the latest match whatever order the entries arrive
    /// in.
    /// </summary>
    public void ShowEntries(long contextUserId, IEnumerable<MatchHistoryMatch> entries) =>
        matchPool.Show([.. entries.OrderByDescending(match => match.creationDate)
            .Select((match, position) => new MatchHistoryItemData(contextUserId, match, position))]);
}
