/*
 * Makes white sprites of 128 pixels from three tables. Shapes of the icon sets go through White
 * and Fill, which fit them into the square; the lines and outlines written here as SVG paths go
 * through Draw, which takes their coordinates as they are. All joins the three and puts the prefix
 * before every name. SignPictures calls White as well, with names of its own.
 */
using SkiaSharp;

namespace EmberAndOath.Art;

/// <summary>
/// The plain symbols of buttons, tabs, tools and lines of text: the shape alone, in white, so that any colour can be laid on it.
/// </summary>
public static class SymbolPictures
{
    /// <summary>
    /// The paths in strokes and shapes are written for a square of 128 and are not scaled. With
    /// another size the icons would follow, those of SignPictures too, but the paths would not.
    /// </summary>
    private const int SIZE = 128;
    /// <summary>
    /// Added in All rather than in White, since SignPictures needs its names without it.
    /// </summary>
    private const string PREFIX = "Symbol_";

    // In the order of the alphabet, so that two new ones seldom meet in a merge.
    private static readonly Dictionary<string, string> icons = new()
    {
        ["Accept"] = "check-mark",
        ["Ally"] = "shaking-hands",
        ["Anchor"] = "anchor",
        ["Attack"] = "crossed-swords",
        ["Avatar"] = "viking-head",
        ["Back"] = "return-arrow",
        ["Bag"] = "swap-bag",
        ["Bell"] = "ringing-bell",
        ["Block"] = "cancel",
        ["Book"] = "open-book",
        ["Calendar"] = "calendar",
        ["Camera"] = "photo-camera",
        ["Card"] = "card-pick",
        ["CardRandom"] = "card-random",
        ["Cards"] = "card-draw",
        ["Chat"] = "chat-bubble",
        ["Chest"] = "locked-chest",
        ["Clan"] = "vertical-banner",
        ["Clock"] = "stopwatch",
        ["Close"] = "cancel",
        ["Colour"] = "palette",
        ["Computer"] = "vintage-robot",
        ["Continent"] = "treasure-map",
        ["Crown"] = "queen-crown",
        ["Defend"] = "checked-shield",
        ["Delete"] = "trash-can",
        ["Dice"] = "dice-six-faces-five",
        ["Edit"] = "quill",
        ["Energy"] = "flame",
        ["Events"] = "laurels-trophy",
        ["Exit"] = "exit-door",
        ["Eye"] = "eye-target",
        ["Fallen"] = "crowned-skull",
        ["Film"] = "film-strip",
        ["Flag"] = "flying-flag",
        ["Flame"] = "flame",
        ["Fog"] = "fog",
        ["Friends"] = "three-friends",
        ["Gamepad"] = "gamepad",
        ["Gift"] = "present",
        ["Globe"] = "globe",
        ["Headquarters"] = "barracks",
        ["Help"] = "help",
        ["Home"] = "campfire",
        ["Hourglass"] = "hourglass",
        ["Info"] = "info",
        ["Key"] = "key",
        ["Keyboard"] = "keyboard",
        ["Laurels"] = "laurels",
        ["Link"] = "linked-rings",
        ["Lock"] = "padlock",
        ["Map"] = "treasure-map",
        ["Medal"] = "ribbon-medal",
        ["Menu"] = "hamburger-menu",
        ["Microphone"] = "microphone",
        ["Missions"] = "scroll-unfurled",
        ["Moon"] = "night-sleep",
        ["Music"] = "musical-notes",
        ["Objective"] = "target-arrows",
        ["Offline"] = "campfire",
        ["Online"] = "earth-africa-europe",
        ["Orders"] = "scroll-quill",
        ["Pause"] = "pause-button",
        ["Phone"] = "smartphone",
        ["Pin"] = "position-marker",
        ["Play"] = "play-button",
        ["Players"] = "three-friends",
        ["Private"] = "padlock",
        ["Rank"] = "rank-3",
        ["Remove"] = "trash-can",
        ["Repeat"] = "cycle",
        ["Replay"] = "anticlockwise-rotation",
        ["Report"] = "hazard-sign",
        ["Save"] = "save",
        ["Scales"] = "scales",
        ["Search"] = "magnifying-glass",
        ["Settings"] = "cog",
        ["Share"] = "share",
        ["Shop"] = "swap-bag",
        ["Sliders"] = "settings-knobs",
        ["Smile"] = "smitten",
        ["Sound"] = "speaker",
        ["SoundOff"] = "speaker-off",
        ["Spectate"] = "spyglass",
        ["Star"] = "round-star",
        ["Statistics"] = "histogram",
        ["Surrender"] = "flying-flag",
        ["Swap"] = "swap-bag",
        ["Target"] = "crosshair",
        ["Team"] = "team-idea",
        ["Territory"] = "position-marker",
        ["Thumb"] = "thumb-up",
        ["Ticket"] = "ticket",
        ["Token"] = "token",
        ["Transfer"] = "feathered-wing",
        ["Troops"] = "rally-the-troops",
        ["Trophy"] = "trophy-cup",
        ["Upgrade"] = "upgrade",
        ["User"] = "character",
        ["Victory"] = "laurel-crown",
        ["Warning"] = "hazard-sign",
        ["Wheel"] = "cartwheel",
    };

    // The icon sets have no simple ones of these with lines of the right width.
    private static readonly Dictionary<string, string> strokes = new()
    {
        ["Cross"] = "M24 24 L104 104 M104 24 L24 104",
        ["Down"] = "M20 46 L64 88 L108 46",
        ["Left"] = "M82 20 L40 64 L82 108",
        ["Minus"] = "M22 64 H106",
        ["Plus"] = "M22 64 H106 M64 22 V106",
        ["Right"] = "M46 20 L88 64 L46 108",
        ["Up"] = "M20 82 L64 40 L108 82",
    };

    // Those of the icon sets are tilted, and can't be recognised at the size of a letter.
    private static readonly Dictionary<string, string> shapes = new()
    {
        ["Copy"] = "M44 38 H112 V122 H44 Z M16 6 H88 V26 H32 V94 H16 Z",
        ["Message"] = "M8 22 H120 L64 68 Z M6 36 L64 84 L122 36 V106 H6 Z",
    };

    /// <summary>
    /// Keys must differ across all three tables, as they get the same prefix: a "Close" among the
    /// strokes would give a second sprite called Symbol_Close.
    /// </summary>
    [InAtlas("ui", "symbols")]
    public static IEnumerable<Sprite> All() =>
    [
        .. icons.Select(icon => White(PREFIX + icon.Key, icon.Value)),
        .. strokes.Select(line => new Sprite(PREFIX + line.Key, SIZE, SIZE, canvas => Draw(canvas, line.Value, isStroke: true))),
        .. shapes.Select(shape => new Sprite(PREFIX + shape.Key, SIZE, SIZE, canvas => Draw(canvas, shape.Value, isStroke: false))),
    ];

    /// <summary>
    /// The shape is looked up when the sprite is painted, not when the list is made, so a wrong
    /// icon name goes unnoticed until then.
    /// </summary>
    public static Sprite White(string name, string icon) => new(name, SIZE, SIZE, canvas => Fill(canvas, icon));

    /// <summary>
    /// Leaves 6 pixels free on each side, so the shape gets 116 by 116.
    /// </summary>
    private static void Fill(SKCanvas canvas, string icon)
    {
        using SKPath shape = IconSets.Shape(icon).Fitted(SKRect.Create(6, 6, SIZE - 12, SIZE - 12));
        using var white = new SKPaint { IsAntialias = true, Color = SKColors.White };
        canvas.DrawPath(shape, white);
    }

    /// <summary>
    /// A stroke is given by its middle line, a shape by its outline. With one colour, only gaps can
    /// tell the parts of a shape from each other: in Copy the sheet behind ends at 32 across and 26
    /// down, the front one starts at 44 and 38, which leaves 12 pixels between them.
    /// </summary>
    private static void Draw(SKCanvas canvas, string line, bool isStroke)
    {
        using SKPath path = SKPath.ParseSvgPathData(line)!;
        // The width counts only for strokes and lies half on each side of the line: Minus, at
        // height 64, covers 52 to 76. The ends are cut flat, as is the default of SKPaint, so it
        // reaches from 22 to 106 and no further.
        using var white = new SKPaint { IsAntialias = true, IsStroke = isStroke, StrokeWidth = 24, Color = SKColors.White };
        canvas.DrawPath(path, white);
    }
}
