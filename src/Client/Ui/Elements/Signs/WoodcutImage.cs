using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>Draws one shape in the woodcut style of the game's pictures.</summary>
public sealed class WoodcutImage : Widget
{
    public static readonly SKColor[] BONE = [Palette.VELLUM_LIGHT, Palette.VELLUM, Palette.VELLUM_SHADE, Palette.PAPER_QUIET];
    public static readonly SKColor[] GOLD = [Palette.BRASS.Light, Palette.BRASS.Bright, Palette.BRASS.Base, Palette.BRASS.Deep];
    public static readonly SKColor[] FIRE = Woodcut.EMBER;

    public WoodcutImage() => Touchable = false;

    /// <summary>The shape as an SVG path, in a square of 512 units with y downwards.</summary>
    public required string Outline { get; init; }

    /// <summary>The colours, from the lightest to that of the engraved lines.</summary>
    public required SKColor[] Tones { get; init; }

    public bool IsMirrored { get; init; }

    protected override void Draw(SKCanvas canvas)
    {
        if (IsMirrored)
            canvas.Scale(-1, 1, Width / 2, 0);
        Woodcut.Draw(canvas, Outline, new SKPoint(Width / 2, Height / 2), MathF.Min(Width, Height), Tones);
    }
}
