using SkiaSharp;

namespace EmberAndOath.Engine;

/// <summary>
/// The drawing of a rectangle and all below it. While it changes every frame it is drawn directly; as soon as it holds
/// still it is recorded once and replayed.
/// </summary>
internal sealed class PictureCache
{
    private SKPicture? picture;

    /// <summary>Fewer graphics than this are drawn as fast as they are replayed.</summary>
    private const int WORTH_KEEPING = 4;

    public bool IsStale { get; private set; } = true;

    /// <summary>Marks the root of a canvas: changes don't spread beyond it, because it is drawn by itself.</summary>
    public bool IsCanvas { get; set; }

    /// <summary>Marks the content of a scroll view, whose children out of sight are left out.</summary>
    public bool SkipsHiddenChildren { get; set; }

    /// <summary>How many graphics the last drawing had.</summary>
    public int Weight { get; set; }

    /// <summary>Marks the drawing as out of date. Returns whether the rectangles above must be marked as well.</summary>
    public bool GetStale()
    {
        if (IsCanvas)
            Canvas.AnyChanged = true;
        if (IsStale)
            return false;

        IsStale = true;
        return !IsCanvas;
    }

    /// <param name="isInMap">A canvas there is measured by what is drawn on it, and a kept picture has no bounds.</param>
    public void Draw(SKCanvas canvas, RectTransform rect, Action<SKCanvas, RectTransform> draw, bool isInMap)
    {
        if (IsStale || isInMap || Weight < WORTH_KEEPING || Screen.IsDrawnByProcessor)
        {
            Drop();
            IsStale = false;
            draw(canvas, rect);
            return;
        }

        if (picture is null)
        {
            using var recorder = new SKPictureRecorder();
            draw(recorder.BeginRecording(SKRect.Create(-1e5f, -1e5f, 2e5f, 2e5f)), rect);
            picture = recorder.EndRecording();
        }

        canvas.DrawPicture(picture);
    }

    public void Dispose() => Drop();

    private void Drop()
    {
        picture?.Dispose();
        picture = null;
    }
}
