/*
 * Builds the editor of the practice deck from the row, grid and column of DeckLayout, and assigns
 * the pools and the scroll list to the view. The heading stands outside the scroll list, so it
 * stays in place while the cards move.
 */
namespace EmberAndOath.Client;

public static class OfflineDeckLayout
{
    private const float WIDTH = DeckLayout.WIDTH, DECK = 612;
    /// <summary>
    /// The heading starts 24 below the deck's panel. It is 88 high, and the scroll list follows
    /// directly.
    /// </summary>
    private const float COLLECTION_TOP = TitleBar.HEIGHT + DECK + 24;

    public static TitledScreen Build(OfflineDeckView view) => new(view)
    {
        Title = Localization.Say(LocKey.PRACTICE_DECK),
        Content =
        [
            new Panel { Bite = 44, Place = Place.At(Spot.TOP, 0, TitleBar.HEIGHT, WIDTH, DECK), Children = [BuildDeck(view)] },
            new Heading
            {
                Text = Localization.Say(LocKey.CARD_DECK_COLLECTION), Place = Place.At(Spot.TOP, 0, COLLECTION_TOP, WIDTH - 48, 88),
            },
            view.scrollRect = new ScrollList(BuildCollection(view)) { Fades = false, Place = Place.Middle(WIDTH, COLLECTION_TOP + 88, 24) },
        ],
    };

    private static Row BuildDeck(OfflineDeckView view) =>
        DeckLayout.Slots().Pool(out view.deckPool, () => new OfflineCardMenuDeckItem(view, DeckLayout.DECK_CARD, deckItem: true));

    private static Column BuildCollection(OfflineDeckView view) => DeckLayout.Sections(DeckLayout.Cards(DeckLayout.CARD)
        .Pool(out view.cardCollectionPool, () => new OfflineCardMenuDeckItem(view, DeckLayout.CARD, deckItem: false)));
}
