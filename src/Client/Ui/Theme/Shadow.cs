/*
 * Holds the values for Painting.Drop, which draws the blurred shape moved down by Drop, before the
 * shape itself. Blur must be above zero, as Shape divides by it. A glow isn't moved.
 */
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>A shadow below a shape, or a glow around it.</summary>
public readonly record struct Shadow(float Drop, float Blur, SKColor Color)
{
    public static readonly Shadow PANEL = new(18, 48, new SKColor(6, 3, 2, 0x99));
    public static readonly Shadow BUTTON = new(8, 18, SKColors.Black.Fade(0.55f));
    public static readonly Shadow PAPER = new(10, 26, new SKColor(6, 3, 2, 0x80));
    public static readonly Shadow PIECE = new(8, 16, SKColors.Black.Fade(0.55f));

    public static Shadow Glow(SKColor color, float blur, float strength = 1) => new(0, blur, color.Fade(strength));
}
