using System.Collections;
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>Has the ground of a map painted once somebody looks at it. Matches that nobody watches cost no paint.</summary>
public sealed class GroundPictures : Component
{
    private readonly GroundPaint paint;
    private bool isSeen;

    internal GroundPictures(GroundPaint paint) => this.paint = paint;

    /// <summary>Whether there are pictures for near.</summary>
    public bool HasDetail { get; private set; }

    internal bool IsPainted => paint.IsPainted;

    internal Look Water(bool isNear) => new PaintedLook(() => Find(isNear)?.Water);

    internal Look Relief(bool isNear) => new PaintedLook(() => Find(isNear)?.Relief);

    /// <summary>For pictures that can't wait.</summary>
    public void Finish()
    {
        paint.Near.Wait();
        HasDetail = true;
        foreach (ZoomFade fade in SceneObject.GetAllBelow<ZoomFade>())
            fade.Refresh();
    }

    protected override void Start() => StartRoutine(FinishLater());

    protected override void OnDestroy() => paint.PutAway();

    private GroundPaint.Pictures? Find(bool isNear)
    {
        isSeen = true;
        GroundPaint.Pictures seen = paint.Far;
        return !isNear ? seen : paint.Near.IsCompletedSuccessfully ? paint.Near.Result : null;
    }

    private IEnumerator FinishLater()
    {
        yield return Wait.Until(() => isSeen && paint.Near.IsCompleted);
        if (paint.Near.IsCompletedSuccessfully)
            Finish();
        else
            Log.Error("The map can't be painted for near", paint.Near.Exception!);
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
