using System.Collections;
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>
/// Provides the painted ground of a map. With a window it is painted on other threads, and the map stays plain until then. Without one,
/// it is painted when it is first drawn: so samples are complete at once, and tests that draw nothing needn't wait.
/// </summary>
public sealed class GroundPictures : Component
{
    private readonly GroundPaint paint;
    private readonly Task? paintingFar;
    private Task<GroundPaint.Pictures>? paintingNear;
    private GroundPaint.Pictures? near;

    internal GroundPictures(GroundPaint paint)
    {
        this.paint = paint;
        paintingFar = Desktop.Window is null ? null : Task.Run(() => paint.Far);
        IsAwaited = paintingFar is not null;
    }

    /// <summary>Whether the pictures for the near view are ready.</summary>
    public bool HasDetail => near is not null;

    /// <summary>The pictures for the far view are still being painted.</summary>
    internal bool IsAwaited { get; private set; }

    internal bool IsPainted => paint.IsPainted;

    /// <summary>Waits for the pictures of the far view. Ends too when they can't be painted.</summary>
    public IWait UntilPainted() => Wait.While(() => IsAwaited);

    /// <summary>Blocks until the pictures for the near view are ready.</summary>
    public void Finish()
    {
        paintingNear ??= paint.PaintNear();
        near = paintingNear.Result;
        RefreshFades();
    }

    internal Look Water(bool isNear) => new PaintedLook(() => Find(isNear)?.Water);

    internal Look Relief(bool isNear) => new PaintedLook(() => Find(isNear)?.Relief);

    protected override void OnEnable() => StartRoutine(FinishLater());

    protected override void OnDestroy()
    {
        paint.PutAway();
        if (paintingNear is { IsCompletedSuccessfully: true })
            paintingNear.Result.Dispose();
        else
            paintingNear?.ContinueWith(static late => late.Result.Dispose(), TaskContinuationOptions.OnlyOnRanToCompletion);
    }

    private GroundPaint.Pictures? Find(bool isNear)
    {
        if (paintingFar is { IsFaulted: true })
            return null;

        paintingNear ??= paint.PaintNear();
        return isNear ? near : paint.Far;
    }

    private void RefreshFades()
    {
        foreach (ZoomFade fade in SceneObject.GetAllBelow<ZoomFade>())
            fade.Refresh();
    }

    private IEnumerator FinishLater()
    {
        if (paintingFar is not null)
        {
            yield return Wait.For(paintingFar);
            if (paintingFar.Exception is { } error)
                Log.Error("The map can't be painted", error);
            else
                yield return paint.Far.HandOver();
            IsAwaited = false;
            RefreshFades();
        }

        yield return Wait.Until(() => paintingNear is { IsCompleted: true });
        if (paintingNear!.Exception is { } nearError)
        {
            Log.Error("The map can't be painted for near", nearError);
            yield break;
        }

        yield return paintingNear.Result.HandOver();
        Finish();
    }

    private sealed class PaintedLook(Func<SKImage?> find) : Look
    {
        protected override void Paint(List<SKPaint> paints, MaterialValues values, Mesh mesh)
        {
            using SKShader? texture = Once(find());
            if (texture is not null)
                paints.Add(Lit(texture, values));
        }
    }
}
