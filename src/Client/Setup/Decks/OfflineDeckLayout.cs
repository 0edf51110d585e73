namespace EmberAndOath.Client;

public static class OfflineDeckLayout
{
    private const float WIDTH = 3744, DECK = 670, DECK_CARD = 450, CARD = 400;
    private const float COLLECTION_TOP = TitleBar.HEIGHT + DECK + 24;
    private const int COLUMNS = 10;

    public static TitledScreen Build(OfflineDeckView view) => new(view)
    {
        Title = Localization.Say(LocKey.PRACTICE_DECK),
        Content =
        [
            new Panel { Bite = 44, Place = Place.At(Spot.TOP, 0, TitleBar.HEIGHT, WIDTH, DECK), Children = [BuildDeck(view)] },
            new Heading { Text = Localization.Say(LocKey.CARD_DECK_COLLECTION), Place = Place.At(Spot.TOP, 0, COLLECTION_TOP, WIDTH - 48, 88) },
            view.scrollRect = new ScrollList(BuildCollection(view)) { Fades = false, Place = Place.Middle(WIDTH, COLLECTION_TOP + 88, 24) },
        ],
    };

    private static Row BuildDeck(OfflineDeckView view) =>
        new Row { Place = Place.Fill(0, 60, 0, 0), Spacing = 104, Along = Align.CENTRE, Across = Align.START }
            .Pool(out view.deckPool, () => OfflineCardMenuDeckItem.Build(view, DECK_CARD, deckItem: true));

    private static Grid BuildCollection(OfflineDeckView view) => new Grid
    {
        Columns = COLUMNS, CellWidth = CARD * 0.75f, CellHeight = CARD + OfflineCardMenuDeckItem.BUTTON_ROOM,
        Spacing = 69, RowSpacing = 28, Padding = new Edges(40, 24),
    }.Pool(out view.cardCollectionPool, () => OfflineCardMenuDeckItem.Build(view, CARD, deckItem: false));
}
