using SkiaSharp;

namespace EmberAndOath.Engine;

/// <summary>
/// Draws with all processors at once, each in a strip of its own: where there is no graphics driver, one alone is too slow
/// for the map, and for a surface that fills the screen.
/// </summary>
internal static class StripPainter
{
    public static void Draw(SKPicture picture, SKSurface surface) => Draw(picture, surface, SKMatrix.Identity);

    public static void Draw(SKPicture picture, SKSurface surface, SKMatrix matrix)
    {
        using SKPixmap pixels = surface.PeekPixels();
        SKImageInfo info = pixels.Info;
        nint start = pixels.GetPixels();
        int rowBytes = pixels.RowBytes, strips = Math.Clamp(Environment.ProcessorCount, 1, info.Height);
        Parallel.For(0, strips, strip =>
        {
            int top = info.Height * strip / strips, height = info.Height * (strip + 1) / strips - top;
            using SKSurface part = SKSurface.Create(info.WithSize(info.Width, height), start + top * rowBytes, rowBytes, WindowSurface.PROPERTIES);
            part.Canvas.Translate(0, -top);
            part.Canvas.Concat(in matrix);
            part.Canvas.DrawPicture(picture);
        });
    }
}
