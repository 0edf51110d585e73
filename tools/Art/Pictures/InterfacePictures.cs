/*
 * Builds the sprites for card frames, deck tabs and status dots, each as a name, a size and a
 * function that draws when it is given a canvas. Frames and the grey ring are made by taking a
 * smaller shape out of a larger one, so their middle stays open. Paths are created inside the
 * drawing functions and disposed there, so a sprite can be drawn more than once.
 */
using SkiaSharp;

namespace EmberAndOath.Art;

/// <summary>Parts of the interface that the game loads as pictures: card frames, deck tabs, the dots beside a friend's name.</summary>
public static class InterfacePictures
{
    /// <summary>
    /// The dots' shapes use fixed coordinates around (24, 22), so they must be changed together
    /// with this size.
    /// </summary>
    private const int DOT = 48;

    private static readonly (string Name, string Light, string Bright, string Base, string Deep)[] rarities =
    [
        ("Common", "#E2DED6", "#A8A39B", "#828282", "#252220"),
        ("Special", "#FFE0B0", "#EFA24E", "#C67221", "#371B05"),
        ("Legendary", "#F7C8FF", "#CE5CE0", "#9F1DB4", "#2B0633"),
    ];

    [InAtlas("ui", "ui")]
    public static IEnumerable<Sprite> All() =>
    [
        .. rarities.SelectMany(rarity => CardFrames(rarity.Name, new Tones(
            SKColor.Parse(rarity.Light), SKColor.Parse(rarity.Bright), SKColor.Parse(rarity.Base), SKColor.Parse(rarity.Deep)))),
        DeckTab("Deck_Selector_On", 224, 112, lit: true),
        DeckTab("Deck_Selector_Off", 224, 112, lit: false),
        DeckTab("Deck_Selector_Vertical_On", 112, 224, lit: true),
        DeckTab("Deck_Selector_Vertical_Off", 112, 224, lit: false),
        // Told apart by shape as well: away is a ring, there is a disc, in a match is a hexagon.
        new("GreyDot_Icon", DOT, DOT, canvas => DrawDot(canvas, Ring(), Tones.Iron)),
        new("GreenDot_Icon", DOT, DOT, canvas => DrawDot(canvas, Shapes.Circle(new(24, 22), 15), Tones.From(SKColor.Parse("#4FD08A")))),
        new("RedDot_Icon", DOT, DOT, canvas => DrawDot(canvas, Shapes.Hexagon(new(24, 22), 30), Tones.From(SKColor.Parse("#E8432E")))),
    ];

    /// <summary>
    /// Both frames are bands around an opening. The plates lie 22 pixels apart on all four sides,
    /// for example from 10 to 32 at the left and from 372 to 350 at the right.
    /// </summary>
    private static IEnumerable<Sprite> CardFrames(string rarity, Tones tones) =>
    [
        new($"Card_Frame_{rarity}", 384, 512, canvas =>
        {
            using SKPath outside = Shapes.Plate(SKRect.Create(10, 8, 362, 490), 32);
            using SKPath inside = Shapes.Plate(SKRect.Create(32, 30, 318, 446), 26);
            using SKPath frame = outside.Without(inside);
            canvas.Cut(frame, tones, 240);
        }) { Borders = [64, 64, 64, 64] },
        new($"Card_Frame_{rarity}_Rounded", 384, 340, canvas =>
        {
            using SKPath outside = Shapes.Hexagon(new(192, 166), 312);
            using SKPath inside = Shapes.Hexagon(new(192, 166), 268);
            using SKPath frame = outside.Without(inside);
            canvas.Cut(frame, tones, 240);
        }),
    ];

    private static Sprite DeckTab(string name, int width, int height, bool lit) => new(name, width, height, canvas =>
    {
        // Leaves more room below than above for the dark copy: at a height of 112 the plate ends
        // at 103 and the copy, 5 lower, at 108.
        var area = SKRect.Create(6, 5, width - 12, height - 14);
        using SKPath plate = Shapes.Plate(area, 20);
        using SKPath line = Shapes.Plate(SKRect.Inflate(area, -9, -9), 17);
        using var paint = new SKPaint { IsAntialias = true, Color = Tones.Ink };
        canvas.Translate(0, 5);
        canvas.DrawPath(plate, paint);
        // Undoes the shift, so that the face lies 5 pixels above the ink and leaves a dark strip
        // showing along the lower edge.
        canvas.Translate(0, -5);
        string[] face = lit ? ["#FBF0D8", "#F4E6C8", "#DDC79C"] : ["#433227", "#30231B", "#221813"];
        paint.Shader = SKShader.CreateLinearGradient(new(0, area.Top), new(0, area.Bottom), [.. face.Select(SKColor.Parse)], SKShaderTileMode.Clamp);
        canvas.DrawPath(plate, paint);
        Grounds.Edge(canvas, plate, 6);
        // A shader takes precedence over the paint's colour, so without this the inner line would
        // be drawn with the gradient of the face.
        paint.Shader = null;
        paint.IsStroke = true;
        paint.StrokeWidth = 3;
        paint.Color = lit ? SKColor.Parse("#6B5138").Fade(0.45f) : Tones.Brass.Deep.Fade(0.6f);
        canvas.DrawPath(line, paint);
    }) { Borders = [40, 40, 40, 40] };

    private static SKPath Ring()
    {
        using SKPath outside = Shapes.Circle(new(24, 22), 15);
        using SKPath inside = Shapes.Circle(new(24, 22), 7);
        // The result is a new path that belongs to the caller; the two circles are disposed on
        // return.
        return outside.Without(inside);
    }

    /// <summary>
    /// Takes ownership of the shape and disposes it after drawing, so each call needs a path of its
    /// own.
    /// </summary>
    private static void DrawDot(SKCanvas canvas, SKPath shape, Tones tones)
    {
        using (shape)
            canvas.Cut(shape, tones, DOT * 1.6f);
    }
}
