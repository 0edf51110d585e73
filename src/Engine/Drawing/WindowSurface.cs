using SkiaSharp;

namespace EmberAndOath.Engine;

/// <summary>Where a window's pixels come from: the graphics driver, or the processor where there is none.</summary>
internal abstract class WindowSurface : IDisposable
{
    // Text is smoothed in greys: coloured edges would show on a map that tilts.
    internal static readonly SKSurfaceProperties PROPERTIES = new(SKPixelGeometry.Unknown);

    private SKSurface? surface;
    private (int Width, int Height) size;

    public abstract string Name { get; }

    /// <summary>Whether the processor does the drawing.</summary>
    public abstract bool IsSoftware { get; }

    public SKSurface Surface => surface ?? throw new InvalidOperationException("Nothing was drawn yet: begin a frame first.");

    public virtual SKCanvas Begin(int width, int height)
    {
        if (surface == null || size != (width, height))
        {
            surface?.Dispose();
            surface = Create(width, height);
            size = (width, height);
        }
        // Whatever the last frame left clipped or moved is undone.
        surface.Canvas.RestoreToCount(1);
        surface.Canvas.Save();
        return surface.Canvas;
    }

    /// <summary>Brings what was drawn so far to the surface.</summary>
    public virtual void Finish() { }

    public abstract void Present();

    /// <summary>Drops the copies of pictures that were made for drawing.</summary>
    public virtual void ForgetPictures() => SKGraphics.PurgeResourceCache();

    public virtual void Dispose() => surface?.Dispose();

    protected abstract SKSurface Create(int width, int height);
}
