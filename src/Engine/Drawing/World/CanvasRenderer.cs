using SkiaSharp;

namespace EmberAndOath.Engine;

/// <summary>
/// Shows a canvas that stands in the map. Letters seen at an angle are slow to draw, so the canvas is painted into a picture
/// as large as it is seen, and only that is drawn until something on it changes or the zoom does.
/// </summary>
internal sealed class CanvasRenderer(Canvas canvas) : Renderer
{
    private const float TOO_COARSE = 1.06f, TOO_FINE = 0.7f, LARGEST_SIDE = 4096;
    private static readonly SKSamplingOptions SMOOTH = new(SKFilterMode.Linear);
    private static readonly SKRect EVERYWHERE = SKRect.Create(-1e5f, -1e5f, 2e5f, 2e5f);

    private const int MOST_SHARPENED = 12;
    private static long sharpenedIn;
    private static int sharpened;

    private readonly SKPaint paint = new();
    private SKImage? picture;
    private SKRect bounds;
    private float pictureScale;
    private bool isBlurred;

    internal override bool IsMoving => canvas.Rect.Cache.IsStale || isBlurred;

    internal override void Draw(SKCanvas target, in Projection view)
    {
        float alpha = AlphaOf(canvas.SceneObject);
        // At a distance of 0 the canvas would be infinitely large. That happens when the camera hasn't got its place yet.
        if (alpha <= 0 || Distance <= 0)
            return;

        float scale = view.ScaleAt(Distance) * view.PixelScale * MathF.Abs(Transform.WorldScale.X);
        isBlurred = scale / pictureScale is not (> TOO_FINE and < TOO_COARSE);
        if (canvas.Rect.Cache.IsStale || pictureScale == 0 || isBlurred && MaySharpen())
            Paint(scale);
        if (picture is null)
            return;

        int saved = target.Save();
        Enter(target, view);
        target.Scale(1, -1);
        paint.ColorF = new SKColorF(0, 0, 0, alpha);
        target.DrawImage(picture, bounds, SMOOTH, paint);
        target.RestoreToCount(saved);
    }

    protected override void OnDestroy()
    {
        picture?.Dispose();
        picture = null;
        paint.Dispose();
    }

    private static float AlphaOf(SceneObject? at)
    {
        float alpha = 1;
        for (; at is not null; at = at.Parent)
        {
            if (at.Get<Group>() is { IsActiveAndEnabled: true } group)
                alpha *= Math.Clamp(group.Alpha, 0, 1);
        }

        return alpha;
    }

    // While the camera zooms, all canvases get blurred at once. Only a few of them are painted anew in each frame.
    private static bool MaySharpen()
    {
        if (sharpenedIn != GameTime.Frame)
            sharpened = 0;
        sharpenedIn = GameTime.Frame;
        sharpened++;
        return sharpened <= MOST_SHARPENED;
    }

    private void Paint(float scale)
    {
        isBlurred = false;
        picture?.Dispose();
        picture = null;
        pictureScale = scale;
        using var recorder = new SKPictureRecorder();
        // With an R-tree (true) the recorder also finds out how much room the drawing takes.
        CanvasPainter.DrawContentOf(canvas, recorder.BeginRecording(EVERYWHERE, true));
        using SKPicture drawing = recorder.EndRecording();
        bounds = drawing.CullRect;
        if (bounds.IsEmpty || scale <= 0)
            return;

        bounds.Inflate(1 / scale, 1 / scale);
        float fit = MathF.Min(1, LARGEST_SIDE / (MathF.Max(bounds.Width, bounds.Height) * scale));
        int width = (int)MathF.Ceiling(bounds.Width * scale * fit), height = (int)MathF.Ceiling(bounds.Height * scale * fit);
        using SKSurface surface = SKSurface.Create(new SKImageInfo(width, height), new SKSurfaceProperties(SKPixelGeometry.Unknown));
        surface.Canvas.Clear();
        surface.Canvas.Scale(width / bounds.Width, height / bounds.Height);
        surface.Canvas.Translate(-bounds.Left, -bounds.Top);
        surface.Canvas.DrawPicture(drawing);
        picture = surface.Snapshot();
    }
}
