using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>One large shape, cut like all our pictures.</summary>
public sealed class WoodcutImage : Widget
{
    public static readonly SKColor[] BONE = [Palette.VELLUM_LIGHT, Palette.VELLUM, Palette.VELLUM_SHADE, Palette.PAPER_QUIET];
    public static readonly SKColor[] GOLD = [Palette.BRASS.Light, Palette.BRASS.Bright, Palette.BRASS.Base, Palette.BRASS.Deep];
    public static readonly SKColor[] FIRE = Woodcut.EMBER;

    public WoodcutImage() => Touchable = false;

    /// <summary>In units of 512, y down.</summary>
    public required string Outline { get; init; }

    /// <summary>From light to the colour of the engraved lines.</summary>
    public required SKColor[] Tones { get; init; }

    public bool IsMirrored { get; init; }

    protected override void Draw(SKCanvas canvas)
    {
        if (IsMirrored)
            canvas.Scale(-1, 1, Width / 2, 0);
        Woodcut.Draw(canvas, Outline, new SKPoint(Width / 2, Height / 2), MathF.Min(Width, Height), Tones);
    }
}
