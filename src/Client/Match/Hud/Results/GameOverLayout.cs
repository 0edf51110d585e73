/*
 * Builds the panel of the result screen and fills a GameOverView with its widgets. Build lists the
 * content from top to bottom and stores each widget that changes later in a field of the view.
 * GameOverViewController then sets what depends on the match, such as the result, the rows and
 * which emblem is visible. The column titles take their offsets from GameOverPlayerItem, so header
 * and rows must keep the same width, INNER, to stay aligned.
 */
using SkiaSharp;

namespace EmberAndOath.Client;

internal static class GameOverLayout
{
    private const float WIDTH = 2940, INNER = WIDTH - 2 * Panel.MARGIN, LOWERED = 100;
    private const float RIBBON_WIDTH = 1440, RIBBON = 220, EMBLEM = 210, HEADER = 70, BUTTONS = 232;

    private static readonly SKColor[] IRON = [Palette.IRON.Light, Palette.IRON.Bright, Palette.IRON.Base, Palette.IRON.Dark];

    public static Modal Build(GameOverView view) => new(view)
    {
        PanelWidth = WIDTH,
        Lowered = LOWERED,
        CanClose = false,
        Content =
        [
            Free(view.rays = new LightRays { Source = Spot.TOP, Place = Place.Fill(16) }),
            Free(view.laurels = Emblem(LargeShapes.LAURELS, WoodcutImage.GOLD)),
            Free(view.banner = Emblem(LargeShapes.BANNER, IRON)),
            Free(view.resultLabel = new Ribbon { TextSize = 150, Place = Place.At(Spot.TOP, 0, -96, RIBBON_WIDTH, RIBBON) }),
            BuildHeader(view),
            BuildPlayers(view),
            view.reasonLabel = new Caption { Format = TextStyle.LABEL.In(Palette.TEXT_QUIET).Centred, Width = INNER, Height = HEADER },
            new Row
            {
                Spacing = 40, Height = BUTTONS, Across = Align.END,
                Children =
                [
                    view.homeButton = BuildButton(LocKey.HOME, "Home"),
                    view.spectateButton = BuildButton(LocKey.SPECTATE, "Spectate"),
                    view.statsButton = BuildButton(LocKey.STATS, "Statistics"),
                    view.chatButton = BuildButton(LocKey.HOTKEY_SHOW_CHAT, "Chat"),
                ],
            },
        ],
    };

    // The titles reach below this box, so that they stand close to the columns that they name.
    private static Box BuildHeader(GameOverView view) => new()
    {
        Width = INNER, Height = HEADER,
        Children =
        [
            view.placeLabel = new Caption
            {
                Format = TextStyle.LABEL.In(Palette.BRASS.Bright), Place = Place.At(Spot.TOP_LEFT, 32, 22, 1100, 80),
            },
            BuildTitle(LocKey.LEAGUE, GameOverPlayerItem.MEDAL),
            BuildTitle(LocKey.TERRITORIES, GameOverPlayerItem.TERRITORIES),
            BuildTitle(LocKey.POINTS, GameOverPlayerItem.POINTS),
        ],
    };

    /// <summary>
    /// The rows of the pool join the same column as the divider. The controller relies on that when
    /// it sets the divider's SiblingIndex to the number of finished players: with three of them it
    /// gets index 3, below their rows.
    /// </summary>
    private static Column BuildPlayers(GameOverView view)
    {
        view.playerDivider = BuildDivider();
        return new Column { Width = INNER, Spacing = 10, Across = Align.STRETCH, Children = [view.playerDivider] }
            .Pool(out view.playerPool, GameOverPlayerItem.Build);
    }

    private static Box BuildDivider()
    {
        var caption = new Caption
        {
            Text = Localization.Say(LocKey.PLAYERS_STILL_IN_GAME), Format = TextStyle.SMALL.In(Palette.BRASS.Bright).Centred,
        };
        return new Box
        {
            Height = 54,
            Children =
            [
                new Row { Spacing = 40, Place = Place.Fill(), Children = [new Divider { Grow = 1 }, caption, new Divider { Grow = 1 }] },
            ],
        };
    }

    /// <summary>
    /// Centres a box of 400 on the middle of a column: 1350 for the medal gives 1150 to 1550.
    /// </summary>
    private static Caption BuildTitle(LocKey text, float middle) =>
        new()
        {
            Text = Localization.Say(text), Format = TextStyle.SMALL.In(Palette.TEXT_FAINT).Centred,
            Place = Place.At(Spot.TOP_LEFT, middle - 200, 31, 400, HEADER),
        };

    /// <summary>
    /// Four of these with three gaps of 40 take 2760 of the panel's 2940, so a wider button or a
    /// fifth one needs a new WIDTH.
    /// </summary>
    private static EmberButton BuildButton(LocKey text, string symbol) => new()
    {
        Text = Localization.Say(text), Symbol = symbol, Kind = ButtonKind.IRON, Width = 660, Height = 160,
    };

    /// <summary>
    /// The middle of the emblem lies 166 above the panel's top edge: it starts at -166 - 105 = -271
    /// and is 210 high. Laurels and banner share this place because only one is shown at a time.
    /// </summary>
    private static WoodcutImage Emblem(string outline, SKColor[] tones) => new()
    {
        Outline = outline, Tones = tones, Place = Place.At(Spot.TOP, 0, -166 - EMBLEM / 2, EMBLEM, EMBLEM),
    };

    /// <summary>
    /// Marks a widget as free and returns it with its own type, so that Build can assign it to the
    /// view in the same expression.
    /// </summary>
    private static T Free<T>(T widget) where T : Widget
    {
        widget.Sizing.IsFree = true;
        return widget;
    }
}
