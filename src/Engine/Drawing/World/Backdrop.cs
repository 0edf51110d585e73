using SkiaSharp;

namespace EmberAndOath.Engine;

/// <summary>
/// Keeps the ground of the map as one picture while it and the camera hold still, which is most of a match: sea, land and
/// borders cost ten times as much as everything that moves above them.
/// </summary>
internal sealed class Backdrop
{
    /// <summary>What changed within so many frames may do so again.</summary>
    private const int SETTLED = 10;

    private static readonly SKPaint REPLACE = new() { BlendMode = SKBlendMode.Src };

    private readonly List<Renderer> held = [];
    private SKSurface? surface;
    private SKImage? picture;
    private Projection view;
    private int stillFrames;

    /// <summary>Draws the lowest of the renderers and returns how many that were; the rest is up to the caller.</summary>
    public int Draw(SKCanvas canvas, IReadOnlyList<Renderer> seen, in Projection now)
    {
        stillFrames = view == now ? stillFrames + 1 : 0;
        view = now;
        int still = stillFrames < SETTLED ? 0 : CountStill(seen);
        if (still == 0)
        {
            held.Clear();
            return 0;
        }

        if (picture is null || still != held.Count || !IsHeld(seen) || picture.IsTextureBacked != canvas.Context is not null)
            Paint(canvas, seen, still);
        canvas.DrawImage(picture, 0, 0, SKSamplingOptions.Default, REPLACE);
        return still;
    }

    public void Drop()
    {
        picture?.Dispose();
        surface?.Dispose();
        picture = null;
        surface = null;
        held.Clear();
        stillFrames = 0;
    }

    private static int CountStill(IReadOnlyList<Renderer> seen)
    {
        int still = 0;
        while (still < seen.Count && seen[still].SortingLayer < SortingLayer.DEFAULT && seen[still].StillFrames >= SETTLED)
            still++;
        return still;
    }

    private bool IsHeld(IReadOnlyList<Renderer> seen)
    {
        for (int i = 0; i < held.Count; i++)
        {
            if (!ReferenceEquals(held[i], seen[i]))
                return false;
        }

        return true;
    }

    private void Paint(SKCanvas canvas, IReadOnlyList<Renderer> seen, int count)
    {
        var info = new SKImageInfo((int)view.Size.X, (int)view.Size.Y);
        bool isTexture = canvas.Context is not null;
        picture?.Dispose();
        if (surface is null || surface.Canvas.DeviceClipBounds.Size != info.Size || surface.Context is not null != isTexture)
        {
            surface?.Dispose();
            surface = isTexture ? SKSurface.Create(canvas.Context, true, info) : SKSurface.Create(info);
        }

        held.Clear();
        surface.Canvas.Clear(SKColors.Black);
        for (int i = 0; i < count; i++)
        {
            WorldPainter.Draw(surface.Canvas, seen[i], view);
            held.Add(seen[i]);
        }

        picture = surface.Snapshot();
    }
}
