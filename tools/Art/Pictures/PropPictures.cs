/*
 * Makes the props that cards bring onto the map, each with the prefix Prop_ in its name. Prop
 * places a ready icon piece, Cut draws an outline written here as path data, and the ring, the
 * hexagon and the rays have their own drawing methods. DrawRays is shared: it fills a whole sprite
 * and also the window of the hexagon.
 */
using SkiaSharp;
using static EmberAndOath.Art.Piece;

namespace EmberAndOath.Art;

/// <summary>
/// What cards bring onto the map when they are played. Whatever flies points to the right; what takes a player's colour
/// is white.
/// </summary>
public static class PropPictures
{
    private const int HUGE = 512, LARGE = 384, MEDIUM = 256, SMALL = 128;

    /// <summary>
    /// Drawn in the units of IconSets.SHAPE_SIZE with the fins at the left and the round end at the
    /// right, so it needs no Turn. Both bombs use it with different tones.
    /// </summary>
    private const string BOMB = "M20 150L110 150L190 226C240 170 300 160 360 160C440 160 496 204 496 256C496 308 440 352 360 352"
        + "C300 352 240 342 190 286L110 362L20 362L70 256Z";

    /// <summary>
    /// The icons point in different directions, so Turn differs from piece to piece: 45 for the
    /// aeroplanes, -45 for the rocket, -135 for the shell. A new flying prop needs the angle that
    /// makes its own icon point to the right.
    /// </summary>
    public static IEnumerable<Sprite> All() =>
    [
        Prop("Bomber", LARGE, new Piece("commercial-airplane", Tones.Iron, Size: 0.76f) { Turn = 45 }),
        Prop("Transport", LARGE, Bone("commercial-airplane", size: 0.76) with { Turn = 45 }),
        Prop("Fighter", MEDIUM, Bone("jet-fighter", size: 0.76) with { Turn = 45 }),
        Prop("NuclearBomb", MEDIUM, Brass("nuclear-bomb", size: 0.9) with { Turn = -135 }),
        Prop("Rocket", MEDIUM, Vellum("rocket", size: 0.76) with { Turn = -45 }),
        Prop("Shell", SMALL, Brass("artillery-shell", size: 0.86) with { Turn = -135 }),
        Prop("Gun", LARGE, Vellum("field-gun")),
        Prop("Arm", LARGE, Bone("raise-skeleton")),
        Prop("Soul", SMALL, Verdigris("spectre")),
        Prop("Crosshair", MEDIUM, Vellum("crosshair")),
        Prop("Cap", SMALL, Vellum("captain-hat-profile")),
        Prop("Parachute", MEDIUM, new Piece("parachute", EffectPictures.Chalk)),
        Prop("Flag", MEDIUM, new Piece("flying-flag", EffectPictures.Chalk)),
        Prop("Cross", SMALL, Verdigris("health-normal")),
        Prop("Headquarters", LARGE, Vellum("barracks")),
        Cut("GasBomb", SMALL, Tones.Verdigris, BOMB),
        Cut("Bomb", SMALL, Tones.Silver, BOMB),
        Cut("Detonator", LARGE, Tones.Wax, "M90 190H422V240H396V440H422V490H90V440H116V240H90ZM276 262L200 356H250L232 424L314 326H262Z"),
        Cut("Handle", LARGE, Tones.Brass, "M100 30H412V92H278V300H234V92H100Z"),
        new Sprite("Prop_Ring", MEDIUM, MEDIUM, DrawRing),
        new Sprite("Prop_Hexagon", HUGE, HUGE, DrawHexagon),
        new Sprite("Prop_Rays", LARGE, LARGE, canvas => DrawRays(canvas, LARGE, SKColors.White)),
    ];

    private static Sprite Prop(string name, int size, Piece piece) =>
        new("Prop_" + name, size, size, canvas => piece.Draw(canvas, new SKPoint(size / 2f, size / 2f - 2), size * 0.88f));

    private static Sprite Cut(string name, int size, Tones tones, string outline) => new("Prop_" + name, size, size, canvas =>
    {
        // The outline fills 92 percent of the picture, with margins of 4 percent at the sides, 2
        // at the top and 6 at the bottom. At 384 pixels that is 353.28, starting at (15.36, 7.68).
        float scale = size * 0.92f / IconSets.SHAPE_SIZE;
        using SKPath drawn = SKPath.ParseSvgPathData(outline)!;
        // With this rule an outline inside another is a hole whichever way it runs. The lightning
        // in the Detonator depends on it.
        drawn.FillType = SKPathFillType.EvenOdd;
        using SKPath shape = drawn.Moved(SKMatrix.CreateScaleTranslation(scale, scale, size * 0.04f, size * 0.02f));
        canvas.Cut(shape, tones, size);
    });

    private static void DrawRing(SKCanvas canvas)
    {
        using var line = new SKPaint { IsAntialias = true, IsStroke = true, StrokeWidth = 13, Color = Tones.Ink };
        canvas.DrawCircle(MEDIUM / 2f, MEDIUM / 2f, MEDIUM / 2f - 10, line);
        // The white line follows the same circle as the ink, 8 wide over 13, which leaves 2.5
        // pixels of ink on either side.
        line.StrokeWidth = 8;
        line.Color = SKColors.White;
        canvas.DrawCircle(MEDIUM / 2f, MEDIUM / 2f, MEDIUM / 2f - 10, line);
    }

    // Dark within its bright rim, because the pictures of cards are light.
    private static void DrawHexagon(SKCanvas canvas)
    {
        var middle = new SKPoint(HUGE / 2f, HUGE / 2f);
        using SKPath edge = Shapes.Hexagon(middle, HUGE * 0.82f), window = Shapes.Hexagon(middle, HUGE * 0.7f);
        using SKShader depth = SKShader.CreateRadialGradient(middle, HUGE * 0.42f, [new(0xFFD0D0D0), new(0xFF505050)], SKShaderTileMode.Clamp);
        using var white = new SKPaint { IsAntialias = true, Color = SKColors.White };
        using var ground = new SKPaint { IsAntialias = true, Shader = depth };
        using var ink = new SKPaint { IsAntialias = true, IsStroke = true, StrokeWidth = 11, StrokeJoin = SKStrokeJoin.Round, Color = Tones.Ink };
        canvas.DrawPath(edge, white);
        canvas.DrawPath(window, ground);
        // The clip keeps the rays inside the window. It has to be lifted before the ink, since
        // half of the window's line lies outside.
        canvas.Save();
        canvas.ClipPath(window, antialias: true);
        DrawRays(canvas, HUGE, SKColors.White.Fade(0.45f));
        canvas.Restore();
        // The ink comes last, so that it covers the seams between rim, window and rays.
        canvas.DrawPath(edge, ink);
        canvas.DrawPath(window, ink);
    }

    private static void DrawRays(SKCanvas canvas, int size, SKColor color)
    {
        const int RAYS = 16;
        var middle = new SKPoint(size / 2f, size / 2f);
        using SKShader fading = SKShader.CreateRadialGradient(middle, size / 2f, [color, color.Fade(0)], [0.3f, 1], SKShaderTileMode.Clamp);
        using var light = new SKPaint { IsAntialias = true, Shader = fading };
        // Rays start every 22.5 degrees and are 10.625 wide, so the gaps of 11.875 are slightly
        // wider. The gradient keeps full colour up to 0.3 of the radius and is gone at the edge.
        for (int i = 0; i < RAYS; i++)
            canvas.DrawArc(SKRect.Create(size, size), i * 360f / RAYS, 170f / RAYS, useCenter: true, light);
    }
}
