using System.Numerics;
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>
/// Paints two transparent pictures of a map: the lines and shadows in the water along the coast, and the shading of the land. Their
/// lines have the right width at one zoom level only, so there is one painter for the far view and one for the near view.
/// </summary>
internal sealed class GroundPainter
{
    private const int GRAIN_SIZE = 256;

    // The distance from the coast is in units of the interface.
    private static readonly (float Distance, float Strength)[] WATERLINES = [(12, 0.5f), (19, 0.36f), (28, 0.25f), (39, 0.17f), (52, 0.1f)];
    private static readonly SKColor WATERLINE = Palette.Rgb(0x8FD0CC), SHALLOWS = Palette.Rgb(0x3E8F97);
    private static readonly SKColor DEEP = new(3, 14, 18), CLIFF = Palette.Rgb(0x3A2A1C);
    private static readonly float[] GRAIN = MakeGrain();

    private readonly BorderField field;
    private readonly IReadOnlyList<Vector2[][]> territories;
    private readonly Landscape landscape;
    private readonly float pixels, unit;

    /// <param name="territories">For each territory the outlines of its parts.</param>
    /// <param name="pixels">Pixels for one unit of the map.</param>
    /// <param name="unit">Length of one unit of the interface in units of the map, at the zoom level that is painted for.</param>
    public GroundPainter(BorderField field, IReadOnlyList<Vector2[][]> territories, Landscape landscape, float pixels, float unit)
    {
        this.field = field;
        this.territories = territories;
        this.landscape = landscape;
        this.pixels = pixels;
        this.unit = unit;
    }

    /// <summary>What the colour of a pixel is computed from.</summary>
    /// <param name="Red">What the sketch has drawn into the red channel.</param>
    /// <param name="Green">What the sketch has drawn into the green channel.</param>
    /// <param name="Distance">To the nearest border or coast, in units of the interface.</param>
    /// <param name="Shade">See <see cref="BorderField.At"/>.</param>
    /// <param name="Grain">Noise from -1 to 1.</param>
    private readonly record struct Spot(byte Red, byte Green, float Distance, float Shade, float Grain);

    /// <summary>The picture that lies over the sea. The red channel of its sketch is the strength of the chart's lines.</summary>
    public SKImage PaintWater(SKRect area, SeaChart chart) => Paint(area, canvas => chart.Draw(canvas, unit), spot =>
    {
        // Land looks like a thick sheet: on the side away from the light its edge is visible and throws a shadow.
        float shaded = MathF.Max(spot.Shade, 0);
        float cliff = Share(3.5f + 6 * shaded - spot.Distance, 1.4f);
        float shadow = (0.35f + 0.5f * shaded) * Fade(spot.Distance * spot.Distance / (260 + 500 * shaded));

        float line = spot.Red / 255f;
        foreach ((float distance, float strength) in WATERLINES)
            line = MathF.Max(line, strength * Math.Clamp(1.8f - MathF.Abs(spot.Distance - distance), 0, 1));
        float shallows = 0.3f * Fade(spot.Distance / 26);
        return default(Glaze).Over(CLIFF, cliff).Over(WATERLINE, line).Over(DEEP, shadow).Over(SHALLOWS, shallows).ToPixel();
    });

    /// <summary>
    /// The picture that lies over the territories in their owners' colours: each is lit from the upper left and burnt at its edges. In the
    /// middle it keeps its colour, by which players tell the land apart. The red channel of its sketch is the brightness, the green one the
    /// strength of the landscape's lines.
    /// </summary>
    public SKImage PaintRelief(SKRect area) => Paint(area, canvas =>
    {
        PaintLight(canvas);
        landscape.Draw(canvas, unit);
    }, spot =>
    {
        if (spot.Red == 0)
            return 0;

        float slope = -spot.Shade * Fade(spot.Distance * spot.Distance / 130);
        float burnt = 0.1f * (Share(20 - spot.Distance, 10) + Share(13 - spot.Distance, 7) + Share(7 - spot.Distance, 5));
        float edge = 0.3f * Math.Clamp(MathF.Min(spot.Distance - 2, 5.2f - spot.Distance), 0, 1);
        float tone = (spot.Red - 128) / 127f + 0.24f * slope + 0.06f * spot.Grain;
        float bright = MathF.Max(tone, 0);
        float dark = MathF.Max(MathF.Max(-tone, 0), 0.28f * spot.Green / 255);
        return default(Glaze).Over(Palette.VELLUM_LIGHT, MathF.Max(edge, bright)).Over(Palette.INK, burnt).Over(Palette.INK, dark).ToPixel();
    });

    // Fills the red channel: 128 leaves the owner's colour as it is, 0 means that there is no land.
    private void PaintLight(SKCanvas canvas)
    {
        foreach (Vector2[][] parts in territories)
        {
            SKRect bounds = GeometryUtils.GetBounds([.. parts.SelectMany(part => part)]);
            using SKPath path = PathOf(parts);
            using SKShader light = SKShader.CreateLinearGradient(new SKPoint(bounds.Left, bounds.Bottom),
                new SKPoint(bounds.Left + bounds.Width * 0.35f, bounds.Top), [Red(0.16f), Red(0), Red(0), Red(-0.22f)], [0, 0.4f, 0.6f, 1],
                SKShaderTileMode.Clamp);
            using var paint = new SKPaint { Shader = light };
            canvas.DrawPath(path, paint);
            paint.IsStroke = true;   // closes the gaps between neighbours
            canvas.DrawPath(path, paint);
        }

        static SKColor Red(float tone) => new((byte)(128 + tone * 127), 0, 0);
    }

    private static SKPath PathOf(Vector2[][] parts)
    {
        using var path = new SKPathBuilder();
        foreach (Vector2[] part in parts)
            path.AddPoly(Array.ConvertAll(part, static point => new SKPoint(point.X, point.Y)), true);
        return path.Detach();
    }

    // First the sketch is drawn into the red and green channels, then each pixel is replaced by the colour that is computed from them.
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
                (float distance, float side) = field.At(area.Left + (x + 0.5f) / pixels, mapY);
                row[x] = shade(new Spot((byte)row[x], (byte)(row[x] >> 8), distance / unit, side, GrainAt(x, y)));
            }
        });
        bitmap.SetImmutable();
        return SKImage.FromBitmap(bitmap);
    }

    private static unsafe Span<uint> Row(nint start, int width) => new((void*)start, width);

    private static float Share(float inside, float softness) => Math.Clamp(0.5f + inside / softness, 0, 1);

    // Returns 0 for what is too faint to be seen: calculating with the smallest (denormal) numbers takes a hundred times as long.
    private static float Fade(float power) => power > 20 ? 0 : MathF.Exp(-power);

    // The mean of fine and coarser noise.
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
