using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>The colours of an arrow and of its tag, and the patterns that move along arrows.</summary>
internal readonly record struct ArrowLook(SKColorF Tail, SKColorF Head, Accent Tag)
{
    public static readonly ArrowLook ATTACK = new(Palette.EMBER.Dark, Palette.EMBER.Bright, Palette.EMBER),
        TRANSFER = new(Palette.VERDIGRIS.Dark, Palette.VERDIGRIS.Bright, Palette.VERDIGRIS);

    /// <summary>Light angles on a slightly darker ground.</summary>
    public static readonly SKImage CHEVRONS = Paint(new SKColor(0xE2, 0xE2, 0xE2), canvas =>
    {
        using var line = new SKPaint { IsAntialias = true, IsStroke = true, StrokeWidth = 9, Color = SKColors.White };
        using SKPath angle = SKPath.ParseSvgPathData("M12 -6L44 32L12 70")!;
        canvas.DrawPath(angle, line);
    });

    /// <summary>With dark edges, so that they are visible on land of the same colour.</summary>
    public static readonly SKImage DASHES = Paint(SKColors.Transparent, canvas =>
    {
        using var dash = new SKPaint { IsAntialias = true, Color = Palette.INK };
        canvas.DrawRoundRect(SKRect.Create(4, 2, 50, 60), 12, 22, dash);
        dash.Color = SKColors.White;
        canvas.DrawRoundRect(SKRect.Create(9, 13, 40, 38), 8, 14, dash);
    });

    public static ArrowLook Of(Player? player)
    {
        PlayerPaint paint = PlayerPaint.Of(player?.ColorType ?? ColorType.NEUTRAL);
        SKColor bright = paint.Base.Mix(SKColors.White, 0.62f), light = paint.Base.Mix(SKColors.White, 0.85f);
        // Nearly white with a little of the player's colour: it must be visible on everybody's land, even where that is darkened.
        return new ArrowLook(light, bright, new Accent(light, bright, paint.Base, paint.Dark, paint.Dark));
    }

    private static SKImage Paint(SKColor ground, Action<SKCanvas> draw)
    {
        using SKSurface surface = SKSurface.Create(new SKImageInfo(64, 64));
        surface.Canvas.Clear(ground);
        draw(surface.Canvas);
        return surface.Snapshot();
    }
}
