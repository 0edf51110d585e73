using System.Numerics;
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>
/// Paints what never changes on a map: the lines that follow the coast through the water, and the light, the burnt edges
/// and the grain of the land. Lines look right at one zoom, so the map is painted once for far and once for near.
/// </summary>
internal sealed class GroundPainter
{
    // Distance from the coast in units of the interface, and strength.
    private static readonly (float Away, float Strength)[] WATERLINES = [(6.5f, 0.62f), (12, 0.46f), (19, 0.34f), (28, 0.24f), (39, 0.16f), (52, 0.1f)];
    private static readonly SKColor WATERLINE = Palette.Rgb(0x8FD0CC), DEEP = new(3, 14, 18);

    private readonly BorderField field;
    private readonly IReadOnlyList<Vector2[][]> territories;
    private readonly float pixels, unit;

    /// <param name="field">The distances from the borders, in units of the map.</param>
    /// <param name="territories">The outlines of each one's parts.</param>
    /// <param name="pixels">For each unit of the map.</param>
    /// <param name="unit">Units of the map that look as long as one of the interface.</param>
    public GroundPainter(BorderField field, IReadOnlyList<Vector2[][]> territories, float pixels, float unit)
    {
        this.field = field;
        this.territories = territories;
        this.pixels = pixels;
        this.unit = unit;
    }

    /// <summary>Lies over the plain sea. What the chart draws is as strong as it is red.</summary>
    public SKImage PaintWater(SKRect area, SeaChart chart) => Paint(area, canvas => chart.Draw(canvas, unit), (drawn, away) =>
    {
        float line = drawn / 255f;
        foreach ((float distance, float strength) in WATERLINES)
            line = MathF.Max(line, strength * Math.Clamp(2 - MathF.Abs(away - distance), 0, 1));
        float shadow = 0.6f * MathF.Exp(-away * away / 500);
        return Over(WATERLINE, line, DEEP, shadow);
    });

    /// <summary>Lies over the land, whoever owns it.</summary>
    public SKImage PaintRelief(SKRect area) => Paint(area, PaintLight, (light, away) =>
    {
        if (light == 0)
            return 0;

        float burnt = 0.13f * (Share(17 - away, 6) + Share(12 - away, 5) + Share(7 - away, 4));
        float edge = 0.32f * Math.Clamp(MathF.Min(away - 2, 5.2f - away), 0, 1);
        // From 1, dark, over 128, nothing, to 255, light.
        float tone = (light - 128) / 127f, dark = MathF.Max(-tone, 0), bright = MathF.Max(tone, 0);
        return Over(SKColors.White, MathF.Max(edge, bright), Palette.INK, 1 - (1 - burnt) * (1 - dark));
    });

    // Lit from the upper left: one shade of grey for each place, black where there is no land.
    private void PaintLight(SKCanvas canvas)
    {
        foreach (Vector2[][] parts in territories)
        {
            SKRect bounds = GeometryUtils.GetBounds([.. parts.SelectMany(part => part)]);
            using SKPath path = PathOf(parts);
            using SKShader light = SKShader.CreateLinearGradient(new SKPoint(bounds.Left, bounds.Bottom),
                new SKPoint(bounds.Left + bounds.Width * 0.35f, bounds.Top), [Grey(0.14f), Grey(0), Grey(-0.34f)], [0, 0.5f, 1], SKShaderTileMode.Clamp);
            using var paint = new SKPaint { Shader = light };
            canvas.DrawPath(path, paint);
            paint.IsStroke = true;   // so that nothing shines through between neighbours
            canvas.DrawPath(path, paint);
        }

        static SKColor Grey(float tone) => new((byte)(128 + tone * 127), 0, 0);
    }

    private static SKPath PathOf(Vector2[][] parts)
    {
        using var path = new SKPathBuilder();
        foreach (Vector2[] part in parts)
            path.AddPoly(Array.ConvertAll(part, static point => new SKPoint(point.X, point.Y)), true);
        return path.Detach();
    }

    private SKImage Paint(SKRect area, Action<SKCanvas> sketch, Func<byte, float, uint> shade)
    {
        int width = (int)(area.Width * pixels), height = (int)(area.Height * pixels);
        var bitmap = new SKBitmap(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul));
        bitmap.Erase(SKColors.Transparent);
        using (var canvas = new SKCanvas(bitmap))
        {
            canvas.SetMatrix(new SKMatrix(pixels, 0, -area.Left * pixels, 0, -pixels, area.Bottom * pixels, 0, 0, 1));
            sketch(canvas);
        }

        nint start = bitmap.GetPixels();
        int stride = bitmap.RowBytes;
        Parallel.For(0, height, y =>
        {
            Span<uint> row = Row(start + y * stride, width);
            float mapY = area.Bottom - (y + 0.5f) / pixels;
            for (int x = 0; x < width; x++)
                row[x] = shade((byte)row[x], field.DistanceAt(area.Left + (x + 0.5f) / pixels, mapY) / unit);
        });
        bitmap.SetImmutable();
        return SKImage.FromBitmap(bitmap);
    }

    private static unsafe Span<uint> Row(nint start, int width) => new((void*)start, width);

    private static float Share(float inside, float softness) => Math.Clamp(0.5f + inside / softness, 0, 1);

    // Premultiplied, one colour above another.
    private static uint Over(SKColor upper, float upperAlpha, SKColor lower, float lowerAlpha)
    {
        float rest = lowerAlpha * (1 - upperAlpha);
        return Channel(upper.Red, lower.Red) | Channel(upper.Green, lower.Green) << 8 | Channel(upper.Blue, lower.Blue) << 16
            | (uint)((upperAlpha + rest) * 255 + 0.5f) << 24;

        uint Channel(byte one, byte other) => (uint)(one * upperAlpha + other * rest + 0.5f);
    }
}
