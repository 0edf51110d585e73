using SkiaSharp;

namespace EmberAndOath.Engine;

/// <summary>
/// Keeps the ground of the map as one picture while it and the camera hold still, which is most of a match: sea, land and
/// borders cost ten times as much as everything that moves above them. Where no graphics chip draws, the ground is drawn
/// at half its sharpness while the camera moves.
/// </summary>
internal sealed class Backdrop
{
    /// <summary>Frames without a change after which a renderer, or the camera, is expected to stay the same.</summary>
    private const int SETTLED = 10, CAMERA_SETTLED = 2;
    private const float COARSE = 0.5f;

    private static readonly SKPaint REPLACE = new() { BlendMode = SKBlendMode.Src };
    private static readonly SKSamplingOptions SMOOTH = new(SKFilterMode.Linear);

    private readonly List<Renderer> held = [];
    private SKSurface? surface;
    private SKImage? picture;
    private Projection view;
    private int stillFrames;

    /// <summary>Whether the ground was last drawn at half its sharpness and must be drawn again.</summary>
    public bool IsCoarse { get; private set; }

    /// <summary>Draws the lowest of the renderers and returns how many that were; the rest is up to the caller.</summary>
    public int Draw(SKCanvas canvas, IReadOnlyList<Renderer> seen, in Projection now)
    {
        stillFrames = view == now ? stillFrames + 1 : 0;
        view = now;
        IsCoarse = Screen.IsDrawnByProcessor && stillFrames < CAMERA_SETTLED;
        int count = IsCoarse ? CountGround(seen, 0) : stillFrames < CAMERA_SETTLED ? 0 : CountGround(seen, SETTLED);
        if (count == 0)
        {
            held.Clear();
            return 0;
        }

        if (IsCoarse || picture is null || !IsHeld(seen, count) || picture.IsTextureBacked != canvas.Context is not null)
            Paint(canvas, seen, count, IsCoarse ? now.Shrunk(COARSE) : now);
        if (IsCoarse)
            held.Clear();
        canvas.DrawImage(picture, SKRect.Create(now.Size.X, now.Size.Y), IsCoarse ? SMOOTH : SKSamplingOptions.Default, REPLACE);
        return count;
    }

    public void Drop()
    {
        picture?.Dispose();
        surface?.Dispose();
        picture = null;
        surface = null;
        held.Clear();
        stillFrames = 0;
        IsCoarse = false;
    }

    private static int CountGround(IReadOnlyList<Renderer> seen, int stillFor)
    {
        int count = 0;
        while (count < seen.Count && seen[count].SortingLayer < SortingLayer.DEFAULT && seen[count].StillFrames >= stillFor)
            count++;
        return count;
    }

    private bool IsHeld(IReadOnlyList<Renderer> seen, int count)
    {
        if (held.Count != count)
            return false;

        for (int i = 0; i < count; i++)
        {
            if (!ReferenceEquals(held[i], seen[i]))
                return false;
        }

        return true;
    }

    private void Paint(SKCanvas canvas, IReadOnlyList<Renderer> seen, int count, in Projection drawn)
    {
        var info = new SKImageInfo((int)drawn.Size.X, (int)drawn.Size.Y);
        bool isTexture = canvas.Context is not null;
        picture?.Dispose();
        if (surface is null || surface.Canvas.DeviceClipBounds.Size != info.Size || surface.Context is not null != isTexture)
        {
            surface?.Dispose();
            surface = isTexture ? SKSurface.Create(canvas.Context, true, info) : SKSurface.Create(info);
        }

        held.Clear();
        for (int i = 0; i < count; i++)
            held.Add(seen[i]);

        surface.Canvas.Clear(SKColors.Black);
        if (isTexture)
            DrawHeld(surface.Canvas, drawn);
        else
            DrawInStrips(surface, drawn);
        picture = surface.Snapshot();
    }

    private void DrawInStrips(SKSurface target, in Projection drawn)
    {
        using var recorder = new SKPictureRecorder();
        DrawHeld(recorder.BeginRecording(SKRect.Create(drawn.Size.X, drawn.Size.Y)), drawn);
        using SKPicture ground = recorder.EndRecording();
        StripPainter.Draw(ground, target);
    }

    private void DrawHeld(SKCanvas canvas, in Projection drawn)
    {
        foreach (Renderer renderer in held)
            WorldPainter.Draw(canvas, renderer, drawn);
    }
}
