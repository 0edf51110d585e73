using System.Numerics;
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>
/// Paints what never changes on a map: the lines that follow the coast through the water, and the light, the burnt edges
/// and the grain of the land. Lines look right at one zoom, so the map is painted once for far and once for near.
/// </summary>
internal sealed class GroundPainter
{
    private const int GRAIN_SIZE = 256;

    // Distance from the coast in units of the interface, and strength.
    private static readonly (float Away, float Strength)[] WATERLINES = [(12, 0.5f), (19, 0.36f), (28, 0.25f), (39, 0.17f), (52, 0.1f)];
    private static readonly SKColor WATERLINE = Palette.Rgb(0x8FD0CC), SHALLOWS = Palette.Rgb(0x3E8F97);
    private static readonly SKColor DEEP = new(3, 14, 18), CLIFF = Palette.Rgb(0x3A2A1C);
    private static readonly float[] GRAIN = MakeGrain();

    private readonly BorderField field;
    private readonly IReadOnlyList<Vector2[][]> territories;
    private readonly Landscape landscape;
    private readonly float pixels, unit;

    /// <param name="field">The distances from the borders, in units of the map.</param>
    /// <param name="territories">The outlines of each one's parts.</param>
    /// <param name="pixels">For each unit of the map.</param>
    /// <param name="unit">Units of the map that look as long as one of the interface.</param>
    public GroundPainter(BorderField field, IReadOnlyList<Vector2[][]> territories, Landscape landscape, float pixels, float unit)
    {
        this.field = field;
        this.territories = territories;
        this.landscape = landscape;
        this.pixels = pixels;
        this.unit = unit;
    }

    /// <summary>A place to be painted.</summary>
    /// <param name="Drawn">How much was sketched there in red.</param>
    /// <param name="Engraved">How much was sketched there in green.</param>
    /// <param name="Away">From the nearest border, in units of the interface.</param>
    /// <param name="Shade">1 on the side of the border that lies away from the light, -1 on the other.</param>
    /// <param name="Grain">From -1 to 1.</param>
    private readonly record struct Spot(byte Drawn, byte Engraved, float Away, float Shade, float Grain);

    /// <summary>Lies over the plain sea. What the chart draws is as strong as it is red.</summary>
    public SKImage PaintWater(SKRect area, SeaChart chart) => Paint(area, canvas => chart.Draw(canvas, unit), spot =>
    {
        // The land is a thick sheet: its edge shows on the side away from the light, and its shadow falls there.
        float shaded = MathF.Max(spot.Shade, 0);
        float cliff = Share(3.5f + 6 * shaded - spot.Away, 1.4f);
        float line = spot.Drawn / 255f;
        foreach ((float distance, float strength) in WATERLINES)
            line = MathF.Max(line, strength * Math.Clamp(1.8f - MathF.Abs(spot.Away - distance), 0, 1));
        float shadow = (0.35f + 0.5f * shaded) * Fade(spot.Away * spot.Away / (260 + 500 * shaded));
        float shallows = 0.3f * Fade(spot.Away / 26);
        return default(Glaze).Over(CLIFF, cliff).Over(WATERLINE, line).Over(DEEP, shadow).Over(SHALLOWS, shallows).ToPixel();
    });

    /// <summary>Lies over the land, whoever owns it. Far from the borders it changes little, so that a player's land is one colour.</summary>
    public SKImage PaintRelief(SKRect area) => Paint(area, canvas =>
    {
        PaintLight(canvas);
        landscape.Draw(canvas, unit);
    }, spot =>
    {
        if (spot.Drawn == 0)
            return 0;

        float slope = -spot.Shade * Fade(spot.Away * spot.Away / 130);
        float burnt = 0.13f * (Share(15 - spot.Away, 8) + Share(8 - spot.Away, 5));
        float edge = 0.3f * Math.Clamp(MathF.Min(spot.Away - 2, 5.2f - spot.Away), 0, 1);
        float tone = (spot.Drawn - 128) / 127f + 0.24f * slope + 0.06f * spot.Grain;
        float dark = MathF.Max(MathF.Max(-tone, 0), 0.28f * spot.Engraved / 255), bright = MathF.Max(tone, 0);
        return default(Glaze).Over(SKColors.White, MathF.Max(edge, bright)).Over(Palette.INK, burnt).Over(Palette.INK, dark).ToPixel();
    });

    // One shade of grey for each place, black where there is no land.
    private void PaintLight(SKCanvas canvas)
    {
        foreach (Vector2[][] parts in territories)
        {
            SKRect bounds = GeometryUtils.GetBounds([.. parts.SelectMany(part => part)]);
            using SKPath path = PathOf(parts);
            using SKShader light = SKShader.CreateLinearGradient(new SKPoint(bounds.Left, bounds.Bottom),
                new SKPoint(bounds.Left + bounds.Width * 0.35f, bounds.Top), [Grey(0.06f), Grey(-0.08f)], SKShaderTileMode.Clamp);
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

    private SKImage Paint(SKRect area, Action<SKCanvas> sketch, Func<Spot, uint> shade)
    {
        int width = (int)(area.Width * pixels), height = (int)(area.Height * pixels);
        using var bitmap = new SKBitmap(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul));
        bitmap.Erase(SKColors.Transparent);
        using var canvas = new SKCanvas(bitmap);
        canvas.SetMatrix(new SKMatrix(pixels, 0, -area.Left * pixels, 0, -pixels, area.Bottom * pixels, 0, 0, 1));
        sketch(canvas);

        nint start = bitmap.GetPixels();
        int stride = bitmap.RowBytes;
        Parallel.For(0, height, y =>
        {
            Span<uint> row = Row(start + y * stride, width);
            float mapY = area.Bottom - (y + 0.5f) / pixels;
            for (int x = 0; x < width; x++)
            {
                (float away, float shaded) = field.At(area.Left + (x + 0.5f) / pixels, mapY);
                row[x] = shade(new Spot((byte)row[x], (byte)(row[x] >> 8), away / unit, shaded, GrainAt(x, y)));
            }
        });
        bitmap.SetImmutable();
        return SKImage.FromBitmap(bitmap);
    }

    private static unsafe Span<uint> Row(nint start, int width) => new((void*)start, width);

    private static float Share(float inside, float softness) => Math.Clamp(0.5f + inside / softness, 0, 1);

    // What is far too faint to be seen is nothing: processors take a hundred times as long for the very smallest numbers.
    private static float Fade(float power) => power > 20 ? 0 : MathF.Exp(-power);

    // Fine fibres on a mottled sheet.
    private static float GrainAt(int x, int y) => (Tile(x, y) + Tile(x / 3, y / 3)) / 2;

    private static float Tile(int x, int y) => GRAIN[y % GRAIN_SIZE * GRAIN_SIZE + x % GRAIN_SIZE];

    private static float[] MakeGrain()
    {
        var random = new Random(7);
        var grain = new float[GRAIN_SIZE * GRAIN_SIZE];
        for (int i = 0; i < grain.Length; i++)
            grain[i] = random.NextSingle() * 2 - 1;
        return grain;
    }
}
