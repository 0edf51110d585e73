using System.Collections;
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>Has the ground of a map painted once somebody looks at it. Matches that nobody watches cost no paint.</summary>
public sealed class GroundPictures : Component
{
    private readonly GroundPaint paint;
    private Task<GroundPaint.Pictures>? painting;
    private GroundPaint.Pictures? near;

    internal GroundPictures(GroundPaint paint) => this.paint = paint;

    /// <summary>Whether there are pictures for near.</summary>
    public bool HasDetail => near is not null;

    /// <summary>For a map that no doors hide while it is made: it is shown plain until it is painted, and no frame waits.</summary>
    public bool MayComeLate { get; set; }

    internal bool IsAwaited => MayComeLate && !IsPainted;

    internal bool IsPainted => paint.IsPainted;

    internal Look Water(bool isNear) => new PaintedLook(() => Find(isNear)?.Water);

    internal Look Relief(bool isNear) => new PaintedLook(() => Find(isNear)?.Relief);

    /// <summary>For pictures that can't wait.</summary>
    public void Finish()
    {
        if (HasDetail)
            return;

        (SKImage water, SKImage relief) = (painting ??= paint.PaintNear()).Result;
        near = new(Pictures.HandOver(water), Pictures.HandOver(relief));
        RefreshFades();
    }

    protected override void OnEnable() => StartRoutine(FinishLater());

    protected override void OnDestroy()
    {
        paint.PutAway();
        if (near is not null)
            near.Dispose();
        else
            painting?.ContinueWith(static late => late.Result.Dispose(), TaskContinuationOptions.OnlyOnRanToCompletion);
    }

    private GroundPaint.Pictures? Find(bool isNear)
    {
        GroundPaint.Pictures far = paint.Far;
        painting ??= paint.PaintNear();
        return isNear ? near : far;
    }

    private void RefreshFades()
    {
        foreach (ZoomFade fade in SceneObject.GetAllBelow<ZoomFade>())
            fade.Refresh();
    }

    private IEnumerator FinishLater()
    {
        if (MayComeLate)
        {
            Task far = Task.Run(() => paint.Far);
            yield return Wait.For(far);
            if (far.Exception is { } error)
                Log.Error("The map can't be painted", error);
            RefreshFades();
        }

        yield return Wait.Until(() => painting is { IsCompleted: true });
        if (painting!.IsCompletedSuccessfully)
            Finish();
        else
            Log.Error("The map can't be painted for near", painting.Exception!);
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
