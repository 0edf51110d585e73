using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>
/// Draws a shape in the style of the game's pictures, which looks like a woodcut. Most pictures come from the atlases; this is
/// for the few that are shown larger than they are there.
/// </summary>
internal static class Woodcut
{
    private const float UNITS = 512, OUTLINE = 30, GAP = 22, LINE = 7, COARSEST = 400, FINEST = 0.55f;

    public static readonly SKColor[] EMBER = [Palette.Rgb(0xFFF0B8), Palette.Rgb(0xFFB347), Palette.Rgb(0xEE6A1C), Palette.Rgb(0x8A2408)];

    /// <summary>
    /// Larger pictures get finer lines. The outline is an SVG path in a square of 512 units. The tones are ordered from the lightest to
    /// that of the engraved lines.
    /// </summary>
    public static void Draw(SKCanvas canvas, string outline, SKPoint middle, float size, SKColor[] tones)
    {
        using SKPath path = SKPath.ParseSvgPathData(outline)!;
        var shape = new Shape(path);
        float tool = Math.Clamp(COARSEST / size, FINEST, 1);
        canvas.Save();
        canvas.Translate(middle.X, middle.Y);
        canvas.Scale(size / UNITS);
        canvas.Translate(-UNITS / 2, -UNITS / 2);

        canvas.Translate(6, 12);
        canvas.Outline(shape, Palette.INK, OUTLINE * tool);
        canvas.Fill(shape, Palette.INK);
        canvas.Translate(-6, -12);
        canvas.Outline(shape, Palette.INK, OUTLINE * tool);
        canvas.Fill(shape, tones[0]);

        canvas.ClipPath(path, antialias: true);
        canvas.Translate(5, 9);
        var face = new Gradient(tones[0].Mix(tones[1], 0.55f), tones[1], tones[2]);
        canvas.Fill(shape, face.Between(new SKPoint(60, 20), new SKPoint(420, 500)));
        DrawShade(canvas, tones[3], tool);
        canvas.Restore();
    }

    private static void DrawShade(SKCanvas canvas, SKColor color, float tool)
    {
        var fading = new Gradient((0, color.Fade(0)), (0.45f, color.Fade(0.35f)), (1, color.Fade(0.95f)));
        using var paint = new SKPaint
        {
            IsAntialias = true, IsStroke = true, StrokeWidth = LINE * tool,
            Shader = fading.Between(new SKPoint(150, 130), new SKPoint(430, 470)),
        };
        for (float x = -UNITS; x < 2 * UNITS; x += GAP * tool)
            canvas.DrawLine(x, 540, x + 560, -20, paint);
    }
}
