namespace EmberAndOath.Client;

public static class DeckLayout
{
    public const int COLUMNS = 9;
    private const float WIDTH = 3744, TOP = 216, DECK = 684, DECK_CARD = 500, CARD = 430;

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

    private static Row BuildDeck(DeckView view) =>
        new Row { Place = Place.Fill(0, 56, 0, 0), Spacing = 74, Along = Align.CENTRE, Across = Align.START }
            .Pool(out view.deckPool, () => new CardMenuDeckItem(view, DECK_CARD, deckItem: true));

    private static Column BuildCollection(DeckView view) => new()
    {
        Across = Align.STRETCH,
        Padding = new Edges(24, 16, 0, 60),
        Children =
        [
            view.cardCollectionHeaderGo = new Heading { Text = Localization.Say(LocKey.CARD_DECK_COLLECTION) },
            view.cardCollectionContainer = BuildCards(view, out view.cardCollectionPool),
            view.toBeFoundHeaderGo = new Heading { Text = Localization.Say(LocKey.CARD_DECK_TO_BE_FOUND) },
            view.toBeFoundContainer = BuildCards(view, out view.toBeFoundPool),
        ],
    };

    private static Grid BuildCards(DeckView view, out ObjectPool<CardMenuDeckItem, (CardType, CardInfo?)> pool) => new Grid
    {
        Columns = COLUMNS,
        CellWidth = CARD * 0.75f,
        CellHeight = CARD * CardMenuDeckItem.WITH_BAR,
        Spacing = 91,
        RowSpacing = 50,
        Padding = new Edges(20, 28),
    }.Pool(out pool, () => new CardMenuDeckItem(view, CARD, deckItem: false));
}
