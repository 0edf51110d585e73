/*
 * Draws maps from the outlines that MapOutlines reads by name. Thumbnails fit a whole map into a
 * small picture with coloured regions, while the chart shows the world in one colour, darkens it
 * and then adds firelight. The outlines are read when a sprite is drawn, not when the list is
 * made.
 */
using SkiaSharp;

namespace EmberAndOath.Art;

/// <summary>The finished maps, drawn small, and the chart that lies under every menu.</summary>
public static class MapPictures
{
    private const int WIDTH = 640;
    private const int HEIGHT = 384;

    /// <summary>Leaves room for the lines that follow the coast.</summary>
    private const float COAST = 0.96f;

    private const string WORLD = "CLASSIC_WORLD";

    /// <summary>
    /// Each name serves both as the sprite's name and as the key for its outlines. A map without
    /// outlines shows the world instead, but keeps its own name.
    /// </summary>
    private static readonly string[] maps =
    [
        WORLD, "EUROPEAN_THEATER", "OPERATION_OVERLORD", "STALINGRAD", "BATTLE_OF_THE_BULGE",
        "LARGE_WORLD", "PACIFIC_THEATER", "VERSUS", "TUTORIAL", "RETRO",
    ];

    private static readonly SKColor[] regions =
        [.. new[] { "#9FBF95", "#D0A08E", "#CFC07A", "#B79BC6", "#93B4D2", "#D9BC8C", "#8FC2B4" }.Select(SKColor.Parse)];

    [InAtlas("ui", "ui")]
    public static IEnumerable<Sprite> Thumbnails() =>
    [
        .. maps.Select(name => new Sprite(name, WIDTH, HEIGHT, canvas => DrawThumbnail(canvas, MapOutlines.Read(name) ?? MapOutlines.Read(WORLD)!))),
        new("CUSTOM", WIDTH, HEIGHT, DrawCustom),
    ];

    [InAtlas("backgrounds", "backgrounds")]
    public static IEnumerable<Sprite> Backgrounds() => [new("Chart", 1920, 1080, DrawChart)];

    private static void DrawThumbnail(SKCanvas canvas, MapOutlines map)
    {
        // The tighter side decides, so the whole map fits. A map of 320 by 128 allows 2 and 3; 2
        // times 0.96 gives 1.92, and the map takes up 614.4 of the 640 pixels.
        float zoom = Math.Min(WIDTH / map.Width, HEIGHT / map.Height) * COAST;
        // Colours repeat after seven regions, so region 7 looks like region 0. The line is divided
        // by the zoom, which keeps their product at 2 for every map.
        canvas.DrawMap(map, SKRect.Create(WIDTH, HEIGHT), zoom, region => regions[region % regions.Length], line: 2f / zoom, withSea: false);
    }

    // Stands for all maps that players have made.
    private static void DrawCustom(SKCanvas canvas)
    {
        using SKPath globe = IconSets.Shape("globe").Fitted(SKRect.Create(WIDTH / 2f - 125, HEIGHT / 2f - 140, 250, 250));
        canvas.Cut(globe, Tones.Brass, 360);
    }

    // The world in the dark, lit by a fire below the picture.
    private static void DrawChart(SKCanvas canvas)
    {
        const int ACROSS = 1920, DOWN = 1080;
        SKColor land = SKColor.Parse("#2B626B");
        canvas.DrawMap(MapOutlines.Read(WORLD)!, SKRect.Create(ACROSS, DOWN), 1.2f, _ => land, line: 2.4f);
        // This veil must come after the map and before the glow, or it would dim the fire too.
        canvas.DrawColor(SKColor.Parse("#0C0E0E").Fade(0.54f), SKBlendMode.SrcOver);

        var fire = new SKPoint(ACROSS / 2f, DOWN * 1.02f);
        using var glow = new SKPaint
        {
            Shader = SKShader.CreateRadialGradient(fire, 1150,
                [SKColor.Parse("#5C1A06").Fade(0.92f), SKColor.Parse("#4A1608").Fade(0.72f),
                    SKColor.Parse("#220E09").Fade(0.45f), SKColor.Parse("#0C0A09").Fade(0)],
                [0.04f, 0.3f, 0.45f, 1], SKShaderTileMode.Clamp),
        };
        canvas.DrawPaint(glow);
        // Screen can only lighten, so the second, smaller glow brightens the first without
        // covering it.
        glow.BlendMode = SKBlendMode.Screen;
        glow.Shader = SKShader.CreateRadialGradient(fire, 640,
            [SKColor.Parse("#FF8428").Fade(0.42f), SKColor.Parse("#E25412").Fade(0.2f), SKColor.Parse("#A02808").Fade(0)],
            [0, 0.4f, 1], SKShaderTileMode.Clamp);
        canvas.DrawPaint(glow);
    }
}
