/*
 * Builds the sprites of the map effects atlas from shapes made in code, icons and the pictures of
 * PropPictures. Cut gives a shape the Chalk tones, Plain fills an icon with flat white, and
 * DrawWave strokes open curves. Shapes handed to Cut are made when All() runs, while fitting and
 * drawing wait for the sprite's callback.
 */
using SkiaSharp;

namespace EmberAndOath.Art;

/// <summary>Blasts, flying pieces and what swims on the map. All are white to grey, so that the game can lay any colour on them.</summary>
public static class EffectPictures
{
    private const int BLAST = 448, PIECE = 96, SEA = 192;

    /// <summary>
    /// Red, green and blue are equal in each tone, so none brings a hue of its own. The order runs
    /// from light to dark: 255, 239, 180, 60.
    /// </summary>
    public static readonly Tones Chalk = new(new(0xFFFFFFFF), new(0xFFEFEFEF), new(0xFFB4B4B4), new(0xFF3C3C3C));

    /// <summary>What flies out of a blast, for the different kinds of armies.</summary>
    private static readonly Dictionary<string, string> pieces = new()
    {
        ["Axe"] = "axe-sword", ["Bat"] = "evil-bat", ["Bone"] = "broken-bone", ["Coin"] = "two-coins",
        ["Cog"] = "big-gear", ["Dice"] = "dice-six-faces-five",
        ["Egg"] = "easter-egg", ["Feather"] = "feather", ["Laurel"] = "laurels", ["Leaf"] = "oak-leaf", ["Paw"] = "paw", ["Present"] = "present",
        ["Snowflake"] = "snowflake-2", ["Star"] = "round-star", ["Sun"] = "sun",
    };

    [InAtlas("maps", "map_effects")]
    public static IEnumerable<Sprite> All() =>
    [
        Cut("Blast_Outer", BLAST, OwnShapes.Burst(15, 138, 250, 0.5f, 77)),
        Cut("Blast_Middle", BLAST * 3 / 4, OwnShapes.Burst(12, 130, 248, 0.5f, 78), 0.75f),
        Cut("Blast_Inner", BLAST / 2, OwnShapes.Burst(9, 140, 245, 0.4f, 79), 0.55f),
        Cut("Blast_Smoke", BLAST * 3 / 4, OwnShapes.Puff()),
        Cut("Piece_Splinter", PIECE / 2, SKPath.ParseSvgPathData("M60 120L480 256L60 392L140 256Z")!),
        .. pieces.Select(piece => Cut("Piece_" + piece.Key, PIECE, IconSets.Shape(piece.Value))),
        Cut("Troop_Helmet", PIECE, IconSets.Shape("brodie-helmet"), 1.5f),
        .. PropPictures.All(),
        Plain("Sea_Ship", "galleon"),
        Plain("Sea_Serpent", "sea-serpent"),
        new Sprite("Sea_Wave", SEA, SEA, DrawWave),
    ];

    private static void DrawWave(SKCanvas canvas)
    {
        using SKPath crests = SKPath.ParseSvgPathData(
            "M20 84C44 50 66 50 84 80C100 54 122 52 140 82M62 132C84 102 104 102 120 128C136 106 156 106 174 130")!;
        // The crests are open curves and therefore stroked; a fill would close them into solid
        // shapes.
        using var white = new SKPaint { IsAntialias = true, IsStroke = true, StrokeWidth = 9, StrokeCap = SKStrokeCap.Round, Color = SKColors.White };
        canvas.DrawPath(crests, white);
    }

    // Pictures that lie on others get finer lines.
    private static Sprite Cut(string name, int size, SKPath shape, float lineScale = 1) => new(name, size, size, canvas =>
    {
        using SKPath fitted = shape.Fitted(SKRect.Create(size * 0.06f, size * 0.06f, size * 0.86f, size * 0.86f));
        // Blast_Middle passes 336 * 0.75 = 252 here, Blast_Inner 224 * 0.55 = 123.2, and the
        // helmet 96 * 1.5 = 144.
        canvas.Cut(fitted, Chalk, size * lineScale);
    });

    /// <summary>
    /// Unlike in Cut, the icon is looked up inside the callback. Its box is 184 wide, which leaves
    /// 4 pixels on every side.
    /// </summary>
    private static Sprite Plain(string name, string icon) => new(name, SEA, SEA, canvas =>
    {
        using SKPath shape = IconSets.Shape(icon).Fitted(SKRect.Create(4, 4, SEA - 8, SEA - 8));
        using var white = new SKPaint { IsAntialias = true, Color = SKColors.White };
        canvas.DrawPath(shape, white);
    });
}
