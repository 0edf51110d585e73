using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>
/// Draws the textures of land: a player's colour with its engraving, or grey for land in the fog. They repeat without a seam.
/// </summary>
public static class LandCloth
{
    /// <summary>How often these textures repeat along one unit of the map.</summary>
    public const float TILING = 0.01f;

    public static readonly SKColor FOG = Palette.Rgb(0x5D6A6B);

    private const int SIZE = 360;

    public static SKImage Weave(PlayerPaint paint) => Weave(paint.Land, paint.Engraving.Repeating(paint.Dark.Fade(0.32f), SIZE));

    public static SKImage Fog() => Weave(FOG, Engraving.CROSSED, Palette.Rgb(0x0F191C));

    public static SKImage Weave(SKColor ground, Engraving engraving, SKColor ink) => Weave(ground, engraving.Repeating(ink.Fade(0.28f), SIZE));

    private static SKImage Weave(SKColor ground, SKShader engraving)
    {
        using SKSurface surface = SKSurface.Create(new SKImageInfo(SIZE, SIZE));
        surface.Canvas.Clear(ground);
        using var paint = new SKPaint { Shader = engraving };
        surface.Canvas.DrawPaint(paint);
        return surface.Snapshot();
    }
}
