using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>One colour in five steps: lines and rims in the light ones, faces in the middle, depth in the dark ones.</summary>
public sealed record Accent(SKColor Light, SKColor Bright, SKColor Base, SKColor Dark, SKColor Deep)
{
    public Accent(uint light, uint bright, uint middle, uint dark, uint deep)
        : this(Palette.Rgb(light), Palette.Rgb(bright), Palette.Rgb(middle), Palette.Rgb(dark), Palette.Rgb(deep)) { }
}
