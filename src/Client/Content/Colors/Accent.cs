using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>
/// A colour in five shades: the light ones for lines and rims, the middle one for surfaces, the dark ones for shadows.
/// </summary>
public sealed record Accent(SKColor Light, SKColor Bright, SKColor Base, SKColor Dark, SKColor Deep)
{
    public Accent(uint light, uint bright, uint middle, uint dark, uint deep)
        : this(Palette.Rgb(light), Palette.Rgb(bright), Palette.Rgb(middle), Palette.Rgb(dark), Palette.Rgb(deep)) { }
}
