using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>Paints square pictures with a round gradient, for the sea and the light on the map.</summary>
internal static class RadialPicture
{
    /// <param name="size">The width and height in pixels.</param>
    /// <param name="radius">The distance from the middle at which the last colour begins, in pixels.</param>
    /// <param name="positions">The places of the colours, as shares of the radius.</param>
    public static SKImage Paint(int size, float radius, SKColor[] colors, float[] positions, bool isDithered = true)
    {
        using SKSurface surface = SKSurface.Create(new SKImageInfo(size, size));
        using SKShader gradient = SKShader.CreateRadialGradient(new SKPoint(size / 2, size / 2), radius, colors, positions, SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = gradient, IsDither = isDithered };
        surface.Canvas.DrawPaint(paint);
        return surface.Snapshot();
    }
}
