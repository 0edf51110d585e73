/*
 * Lays out the practice home page and hands the controls that must react or change to an
 * OfflineHomeView. Build creates the whole tree in one expression, with BuildSign and BuildDeck
 * for the two panels. OfflineHomeViewController calls it once in Awake and then binds its actions
 * to the returned view.
 */
namespace EmberAndOath.Client;

public static class OfflineHomeLayout
{
    /// <summary>
    /// DECK is the height of the deck panel, and DECK_TOP adds the 48 below it: 540 + 48 = 588. The
    /// banner's area and the play button are placed from DECK_TOP, so they follow when DECK
    /// changes.
    /// </summary>
    private const float DECK = 540, DECK_TOP = DECK + 48;

    public static OfflineHomeView Build(SceneObject parent)
    {
        var view = new OfflineHomeView();
        // The initializer runs before AddChild, so the view's buttons are assigned by the time the
        // page joins the tree. The view's Awake subscribes to them and would fail on a missing
        // one.
        parent.AddChild(new Page(view)
        {
            Children =
            [
                new OfflineMainBoxView { Place = Place.Fill(0, 0, 0, DECK_TOP) },
                BuildSign(),
                view.goOnlineButton = new EmberButton
                {
                    Kind = ButtonKind.IRON, Symbol = "Online", Text = Localization.Say(LocKey.GO_ONLINE),
                    Place = Place.At(Spot.TOP_RIGHT, 220, 46, 600, 120),
                },
                view.settingsButton = new RoundButton { Symbol = "Settings", Place = Place.At(Spot.TOP_RIGHT, 56, 42) },
                view.playButton = new EmberButton
                {
                    Text = Localization.Say(LocKey.PLAY), TextSize = 150, Glow = 110, Place = Place.At(Spot.BOTTOM, 0, DECK_TOP + 100, 960, 250),
                },
                BuildDeck(view),
            ],
        });
        return view;
    }

    /// <summary>
    /// Takes the view because it assigns editDeckButton and smallDeckView. The offset DECK_TOP -
    /// DECK gives back the gap of 48.
    /// </summary>
    private static Panel BuildDeck(OfflineHomeView view) => new()
    {
        Bite = 44,
        Place = Place.At(Spot.BOTTOM, 0, DECK_TOP - DECK, 3744, DECK),
        Children =
        [
            new Caption
            {
                Text = Localization.Say(LocKey.PRACTICE_DECK), Format = TextStyle.Display(66).Centred with { Wrap = true },
                Place = Place.At(Spot.LEFT, Panel.MARGIN, -90, 560, 170),
            },
            view.editDeckButton = new EmberButton
            {
                Kind = ButtonKind.IRON, Text = Localization.Say(LocKey.EDIT_DECK), Place = Place.At(Spot.LEFT, Panel.MARGIN, 80, 560, 120),
            },
            view.smallDeckView = new SmallDeckView { ShowsLevels = false, Place = Place.Fill(700, 70, Panel.MARGIN, 50) },
        ],
    };

    /// <summary>
    /// Needs no view, since nothing here is changed or clicked later.
    /// </summary>
    private static Panel BuildSign() => new()
    {
        Bite = 34,
        Place = Place.At(Spot.TOP_LEFT, 48, 36, 860, 170),
        Children =
        [
            new SymbolImage { Symbol = "Flame", Color = Palette.EMBER.Bright, Place = Place.At(Spot.LEFT, 48, 0, 104, 104) },
            new Caption { Text = Localization.Say(LocKey.HOME_PRACTICE), Format = TextStyle.Display(66), Place = Place.Top(90, 196, 14, 40) },
            new Caption
            {
                Text = Localization.Say(LocKey.GAME_MODE_OFFLINE_HEADER), Format = TextStyle.SMALL.In(Palette.TEXT_QUIET),
                Place = Place.Bottom(66, 196, 20, 40),
            },
        ],
    };
}
