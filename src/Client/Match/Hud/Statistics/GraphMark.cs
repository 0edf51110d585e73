/*
 * Paints the marks that tell players' lines apart. The outlines are built once, around the origin
 * and at about radius 1; Draw moves and scales the canvas so that the same paths serve for every
 * place and size.
 */
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>The shape on a player's line. His place in the match's list of players decides which.</summary>
public enum GraphMark { CIRCLE, SQUARE, TRIANGLE, DIAMOND, HEXAGON, CROSS }

/// <summary>
/// OUTLINES is indexed by the enum's value, so both must keep the same order, and a new mark needs
/// an outline at its own index.
/// </summary>
internal static class GraphMarkPainting
{
    // About as large as a circle of radius 1.
    private static readonly SKPath[] OUTLINES =
    [
        Polygon(corners: 32, turn: 0, size: 1), Polygon(4, 45, 1.3f), Polygon(3, -90, 1.4f), Polygon(4, 0, 1.35f), Polygon(6, 0, 1.15f), Cross(),
    ];

    public static void Draw(this GraphMark mark, SKCanvas canvas, SKPoint middle, float radius, SKColor color)
    {
        // The stroke is scaled with the shape: at radius 13 it is 0.8 * 13 = 10.4 wide, and the
        // outer half of it, 5.2, stays visible as a rim around the coloured fill.
        using var paint = new SKPaint
        {
            IsAntialias = true, Color = Palette.INK, Style = SKPaintStyle.StrokeAndFill, StrokeWidth = 0.8f,
            StrokeJoin = SKStrokeJoin.Round,
        };
        canvas.Save();
        canvas.Translate(middle.X, middle.Y);
        canvas.Scale(radius);
        canvas.DrawPath(OUTLINES[(int)mark], paint);
        paint.Color = color;
        paint.Style = SKPaintStyle.Fill;
        canvas.DrawPath(OUTLINES[(int)mark], paint);
        canvas.Restore();
    }

    /// <summary>
    /// The first corner lies at the angle turn, in degrees from the right. As y grows downwards,
    /// -90 puts a triangle's tip at the top, and 45 makes four corners an upright square.
    /// </summary>
    private static SKPath Polygon(int corners, float turn, float size)
    {
        SKPoint[] points =
        [
            .. Enumerable.Range(0, corners).Select(i => float.DegreesToRadians(turn + i * 360f / corners))
                .Select(angle => new SKPoint(MathF.Cos(angle) * size, MathF.Sin(angle) * size)),
        ];
        using var builder = new SKPathBuilder();
        builder.AddPoly(points, close: true);
        return builder.Detach();
    }

    private static SKPath Cross()
    {
        // ARM is half the width of a bar and REACH half its length.
        const float ARM = 0.42f, REACH = 1.2f;
        using var builder = new SKPathBuilder();
        builder.AddPoly(
        [
            new(-ARM, -REACH), new(ARM, -REACH), new(ARM, -ARM), new(REACH, -ARM), new(REACH, ARM), new(ARM, ARM),
            new(ARM, REACH), new(-ARM, REACH), new(-ARM, ARM), new(-REACH, ARM), new(-REACH, -ARM), new(-ARM, -ARM),
        ], close: true);
        return builder.Detach();
    }
}
