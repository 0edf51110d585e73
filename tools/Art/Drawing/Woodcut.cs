using SkiaSharp;

namespace EmberAndOath.Art;

/// <summary>
/// Draws any shape as a woodcut: with an ink outline, a little thickness, three tones and an engraved shade.
/// This gives shapes from many sources the same look.
/// </summary>
public static class Woodcut
{
    /// <summary>Smaller pictures get bolder lines.</summary>
    public const float SMALL = 200;

    /// <param name="size">The size of the whole picture, from which the width of the lines follows. So it is the same for all pieces.</param>
    public static void Cut(this SKCanvas canvas, SKPath shape, Tones tones, float size)
    {
        float unit = size / IconSets.SHAPE_SIZE;
        bool small = size < SMALL;
        DrawInk(canvas, shape, (small ? 34 : 30) * unit, 12 * unit);

        using var fill = new SKPaint { IsAntialias = true, Color = tones.Light };
        canvas.DrawPath(shape, fill);

        canvas.Save();
        canvas.ClipPath(shape, antialias: true);
        DrawBody(canvas, shape, tones, unit);
        Engrave(canvas, shape.Bounds, tones.Shade, gap: (small ? 30 : 19) * unit, width: (small ? 9 : 7) * unit);
        canvas.Restore();
    }

    /// <summary>Rising lines that darken towards the lower right, where no light falls.</summary>
    public static void Engrave(SKCanvas canvas, SKRect area, SKColor shade, float gap, float width, SKBlendMode mode = SKBlendMode.SrcOver)
    {
        using var shader = SKShader.CreateLinearGradient(
            area.At(0.27f, 0.24f), area.At(0.86f, 0.94f),
            [shade.Fade(0), shade.Fade(0.35f), shade.Fade(0.95f)], [0, 0.45f, 1], SKShaderTileMode.Clamp);
        using var paint = new SKPaint
        {
            IsAntialias = true, IsStroke = true, StrokeWidth = width, Shader = shader, BlendMode = mode,
        };
        // The lines lie on a grid of the whole picture, so that they continue in neighbouring pieces.
        float first = MathF.Floor((area.Left + area.Top) / gap) * gap;
        for (float sum = first; sum <= area.Right + area.Bottom; sum += gap)
            canvas.DrawLine(sum - area.Bottom - width, area.Bottom + width, sum - area.Top + width, area.Top - width, paint);
    }

    private static void DrawInk(SKCanvas canvas, SKPath shape, float outline, float thickness)
    {
        using var ink = new SKPaint { IsAntialias = true, Color = Tones.Ink, StrokeWidth = outline, StrokeJoin = SKStrokeJoin.Round };
        canvas.Save();
        canvas.Translate(thickness / 2, thickness);
        canvas.DrawPath(shape, ink);
        ink.IsStroke = true;
        canvas.DrawPath(shape, ink);
        canvas.Restore();
        canvas.DrawPath(shape, ink);
    }

    // Shifted a little, so that a bright rim remains at the upper left.
    private static void DrawBody(SKCanvas canvas, SKPath shape, Tones tones, float unit)
    {
        SKRect area = shape.Bounds;
        using var shader = SKShader.CreateLinearGradient(
            area.At(0.12f, 0.04f), area.At(0.82f, 0.98f),
            [tones.Light.Towards(tones.Middle, 0.55f), tones.Middle, tones.Deep], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { IsAntialias = true, Shader = shader };
        canvas.Save();
        canvas.Translate(5 * unit, 9 * unit);
        canvas.DrawPath(shape, paint);
        canvas.Restore();
    }

    private static SKPoint At(this SKRect area, float x, float y) =>
        new(area.Left + area.Width * x, area.Top + area.Height * y);
}
