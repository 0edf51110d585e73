using System.Collections;
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>
/// Has the ground of a map painted. In a window other threads do that, and the map is plain until they are done; without
/// one it is painted when somebody looks, since a single picture must be complete and a match that nobody watches costs no paint.
/// </summary>
public sealed class GroundPictures : Component
{
    private readonly GroundPaint paint;
    private readonly Task? paintingFar;
    private Task<GroundPaint.Pictures>? paintingNear;
    private SKImage? nearWater, nearRelief;

    internal GroundPictures(GroundPaint paint)
    {
        this.paint = paint;
        paintingFar = Desktop.Window is null ? null : Task.Run(() => paint.Far);
    }

    /// <summary>Whether there are pictures for near.</summary>
    public bool HasDetail => nearRelief is not null;

    internal bool IsAwaited => paintingFar is { IsCompleted: false };

    internal bool IsPainted => paint.IsPainted;

    /// <summary>For doors that hide the map until then. They open too if it can't be painted.</summary>
    public IWait UntilPainted() => Wait.While(() => IsAwaited);

    /// <summary>For pictures that can't wait.</summary>
    public void Finish()
    {
        if (HasDetail)
            return;

        GroundPaint.Pictures near = (paintingNear ??= paint.PaintNear()).Result;
        nearWater ??= Pictures.HandOver(near.Water);
        nearRelief = Pictures.HandOver(near.Relief);
        RefreshFades();
    }

    internal Look Water(bool isNear) => new PaintedLook(() => isNear ? nearWater : FindFar()?.Water);

    internal Look Relief(bool isNear) => new PaintedLook(() => isNear ? nearRelief : FindFar()?.Relief);

    protected override void OnEnable() => StartRoutine(FinishLater());

    protected override void OnDestroy()
    {
        paint.PutAway();
        nearWater?.Dispose();
        nearRelief?.Dispose();
        paintingNear?.ContinueWith(static late => late.Result.Dispose(), TaskContinuationOptions.OnlyOnRanToCompletion);
    }

    private GroundPaint.Pictures? FindFar()
    {
        if (paintingFar is { IsFaulted: true })
            return null;

        paintingNear ??= paint.PaintNear();
        return paint.Far;
    }

    private void RefreshFades()
    {
        foreach (ZoomFade fade in SceneObject.GetAllBelow<ZoomFade>())
            fade.Refresh();
    }

    private IEnumerator FinishLater()
    {
        yield return UntilPainted();
        if (paintingFar?.Exception is { } error)
            Log.Error("The map can't be painted", error);
        RefreshFades();

        yield return Wait.Until(() => paintingNear is { IsCompleted: true });
        if (paintingNear!.Exception is { } nearError)
        {
            Log.Error("The map can't be painted for near", nearError);
            yield break;
        }

        // One in each frame: together they are 90 MB.
        nearWater ??= Pictures.HandOver(paintingNear.Result.Water);
        yield return null;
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
