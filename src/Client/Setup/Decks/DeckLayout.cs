/*
 * Builds the widgets of the deck page and, while doing so, assigns those that change later to the
 * fields of DeckView. Those fields are null until Build has run, so nothing may use them earlier.
 * Each card area is a layout widget tied to a pool, and the view later gives the pool its cards.
 * OfflineDeckLayout takes its sizes and helpers from here, so a change to them affects both
 * editors.
 */
namespace EmberAndOath.Client;

public static class DeckLayout
{
    /// <summary>
    /// DeckView divides by this to find an item's column, so the grid must use the same number.
    /// </summary>
    public const int COLUMNS = 9;
    public const float WIDTH = 3744, DECK_CARD = 500, CARD = 430;

    /// <summary>
    /// The deck's panel reaches from 216 to 900, and the scroll list starts 8 below it, at 908.
    /// </summary>
    private const float TOP = 216, DECK = 684;

    public static Page Build(DeckView view) => new(view)
    {
        Children =
        [
            new Caption
            {
                Text = Localization.Say(LocKey.CARD_DECK), Format = TextStyle.SCREEN_TITLE, Place = Place.At(Spot.TOP_LEFT, 70, 36, 430, 140),
            },
            view.deckSelectorView =
                new DeckSelectorView(allowNameEdit: true) { Place = Place.At(Spot.TOP_LEFT, 530, 50, 2100, TabRow.HEIGHT) },
            view.scrollRect =
                new ScrollList(BuildCollection(view)) { Fades = false, Place = Place.Middle(WIDTH, TOP + DECK + 8, TabBar.HEIGHT) },
            new Panel { Bite = 44, Place = Place.At(Spot.TOP, 0, TOP, WIDTH, DECK), Children = [BuildDeck(view)] },
        ],
    };

    // These three are also used by the editor of the practice deck.
    internal static Row Slots() => new() { Place = Place.Fill(0, 56, 0, 0), Spacing = 74, Along = Align.CENTRE, Across = Align.START };

    internal static Column Sections(params Widget[] sections) =>
        new() { Across = Align.STRETCH, Padding = new Edges(24, 16, 0, 60), Children = sections };

    /// <summary>
    /// A cell is 430 * 0.75 = 322.5 wide, so nine cells and eight gaps of 91 take 3630.5 of the
    /// 3744 before padding.
    /// </summary>
    internal static Grid Cards(float cellHeight) => new()
    {
        Columns = COLUMNS, CellWidth = CARD * 0.75f, CellHeight = cellHeight, Spacing = 91, RowSpacing = 50, Padding = new Edges(20, 28),
    };

    private static Row BuildDeck(DeckView view) =>
        Slots().Pool(out view.deckPool, () => new CardMenuDeckItem(view, DECK_CARD, deckItem: true));

    private static Column BuildCollection(DeckView view) => Sections(
        view.cardCollectionHeaderGo = new Heading { Text = Localization.Say(LocKey.CARD_DECK_COLLECTION) },
        view.cardCollectionContainer = BuildCards(view, out view.cardCollectionPool),
        view.toBeFoundHeaderGo = new Heading { Text = Localization.Say(LocKey.CARD_DECK_TO_BE_FOUND) },
        view.toBeFoundContainer = BuildCards(view, out view.toBeFoundPool));

    private static Grid BuildCards(DeckView view, out ObjectPool<CardMenuDeckItem, (CardType, CardInfo?)> pool) =>
        Cards(CARD * CardMenuDeckItem.WITH_BAR).Pool(out pool, () => new CardMenuDeckItem(view, CARD, deckItem: false));
}
