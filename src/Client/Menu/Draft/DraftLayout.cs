/*
 * Lays out the draft on an area of 3840 by 2160, with the vote's timer and the title at the top,
 * the maps below them and the deck panel at the bottom. Build also assigns the controls to the
 * fields of DraftView, which are null before. PlaceOfMaps and WidthOfMap depend on the match, so
 * DraftView calls them later, when the vote begins and when maps are shown.
 */
namespace EmberAndOath.Client;

internal static class DraftLayout
{
    private const float WIDTH = 3840, HEIGHT = 2160, EDGE = 48, MAPS_EDGE = 90, MAP_GAP = 90, WIDEST_MAP = 1160, DECK = 560, SELECTOR = 760;

    public static FullScreen Build(DraftView view) => new(view, new Box
    {
        Place = Place.Centre(WIDTH, HEIGHT),
        Children =
        [
            new LightRays { Color = Palette.EMBER.Bright.Fade(0.1f), Place = Place.At(Spot.TOP, 0, -1200, 3800, 3800) },
            new Row
            {
                Place = Place.Top(224, EDGE, 48, EDGE), Along = Align.CENTRE, Across = Align.CENTRE, Spacing = 48,
                Children =
                [
                    view.mapVoteTimer = new CircleTimer(),
                    view.titleLabel = new Caption { Format = TextStyle.Display(124).Raised(6), Height = 180 },
                ],
            },
            view.mapsContainer = new Row { Along = Align.CENTRE, Across = Align.STRETCH, Spacing = MAP_GAP }
                .Pool(out view.mapsPool, () => new MapVoteItem()),
            view.deckPanel = BuildDeck(view),
        ],
    });

    /// <summary>
    /// With a deck panel, the maps end at 390 + 1100 = 1490, above the panel's upper edge at 2160 -
    /// 48 - 560 = 1552. Without one, they move down into the free space.
    /// </summary>
    public static Place PlaceOfMaps(bool hasDeckBelow) => Place.Top(MapVoteItem.HEIGHT, MAPS_EDGE, hasDeckBelow ? 390 : 660, MAPS_EDGE);

    /// <summary>
    /// A row of n maps has n - 1 gaps, so one gap is added to the width before dividing and one is
    /// taken off each share. Three maps get 3750 / 3 - 90 = 1160, just the widest size; four get
    /// 847.5.
    /// </summary>
    public static float WidthOfMap(int maps) => MathF.Min(WIDEST_MAP, (WIDTH - 2 * MAPS_EDGE + MAP_GAP) / maps - MAP_GAP);

    private static Panel BuildDeck(DraftView view) => new()
    {
        Bite = 44, Place = Place.Bottom(DECK, EDGE, EDGE, EDGE),
        Children =
        [
            new Row
            {
                Place = Place.At(Spot.TOP_LEFT, Panel.MARGIN, 48, SELECTOR, 160), Across = Align.CENTRE, Spacing = 24,
                Children =
                [
                    view.chooseDeckTimer = new CircleTimer { Size = 160 },
                    new Caption
                    {
                        Text = Localization.Say(LocKey.CHOOSE_DECK), Format = TextStyle.NUMBER with { Wrap = true },
                        Height = 160, Width = 0, Grow = 1,
                    },
                ],
            },
            view.deckSelectorView = new DeckSelectorView { Place = Place.At(Spot.BOTTOM_LEFT, Panel.MARGIN, Panel.MARGIN, SELECTOR, 260) },
            view.smallDeckView = new SmallDeckView { Place = Place.Fill(SELECTOR + 2 * Panel.MARGIN, 50, Panel.MARGIN, 62) },
        ],
    };
}
