using System.Collections;
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>Has the near pictures of the ground painted on the side, and shows them when they are done.</summary>
public sealed class GroundDetail(Func<(SKImage Water, SKImage Relief)> paint, Action<(SKImage Water, SKImage Relief)> show) : Component
{
    private Task<(SKImage Water, SKImage Relief)> painting = null!;

    public bool IsShown { get; private set; }

    protected override void Awake() => painting = Task.Run(paint);

    protected override void Start() => StartRoutine(ShowWhenDone());

    /// <summary>For pictures that can't wait.</summary>
    public void Finish()
    {
        if (IsShown)
            return;

        show(painting.Result);
        IsShown = true;
        foreach (ZoomFade fade in SceneObject.GetAllBelow<ZoomFade>())
            fade.Refresh();
    }

    private IEnumerator ShowWhenDone()
    {
        yield return Wait.For(painting);
        Finish();
    }
}
