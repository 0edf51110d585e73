using System.Collections;
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>
/// Has the ground painted once somebody looks at it: as seen from far at once, as a match begins with the whole map, and as
/// seen from near on the side. Matches that nobody watches cost no paint.
/// </summary>
public sealed class GroundPictures : Component
{
    private readonly Lazy<Pictures> far;
    private readonly Lazy<Task<Pictures>> near;

    internal GroundPictures(Func<GroundPainter> far, Func<GroundPainter> near, SKRect shore, SKRect land, SeaChart chart)
    {
        this.far = new(() => Paint(far()));
        this.near = new(() => Task.Run(() => Paint(near())));

        Pictures Paint(GroundPainter painter)
        {
            Task<SKImage> relief = Task.Run(() => painter.PaintRelief(land));
            return new Pictures(painter.PaintWater(shore, chart), relief.Result);
        }
    }

    /// <summary>Whether there are pictures for near.</summary>
    public bool HasDetail { get; private set; }

    internal Look Water(bool isNear) => new PaintedLook(() => Find(isNear)?.Water);

    internal Look Relief(bool isNear) => new PaintedLook(() => Find(isNear)?.Relief);

    /// <summary>For pictures that can't wait.</summary>
    public void Finish()
    {
        near.Value.Wait();
        HasDetail = true;
        foreach (ZoomFade fade in SceneObject.GetAllBelow<ZoomFade>())
            fade.Refresh();
    }

    protected override void Start() => StartRoutine(FinishLater());

    protected override void OnDestroy()
    {
        // Some of the largest pictures of the game: they don't wait for the collector.
        if (far.IsValueCreated)
            far.Value.Dispose();
        if (near.IsValueCreated)
            near.Value.ContinueWith(static painting => painting.Result.Dispose(), TaskContinuationOptions.OnlyOnRanToCompletion);
    }

    private Pictures? Find(bool isNear)
    {
        Pictures seen = far.Value;
        return !isNear ? seen : near.Value.IsCompletedSuccessfully ? near.Value.Result : null;
    }

    private IEnumerator FinishLater()
    {
        yield return Wait.Until(() => far.IsValueCreated && near.Value.IsCompleted);
        if (near.Value.IsCompletedSuccessfully)
            Finish();
        else
            Log.Error("The map can't be painted for near", near.Value.Exception!);
    }

    private sealed record Pictures(SKImage Water, SKImage Relief) : IDisposable
    {
        public void Dispose()
        {
            Water.Dispose();
            Relief.Dispose();
        }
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
