/*
 * Sets an image's transparency from a curve and keeps its colour.
 */
namespace EmberAndOath.Client;

public sealed class FollowCurveImageAlpha : FollowCurve
{
    private Image image = null!;

    protected override void OnEnable()
    {
        base.OnEnable();
        image = SceneObject.Get<Image>()!;
        // Applies the curve's first value at once, after the clock was reset.
        Update();
    }

    protected override void Update() => image.Color = image.Color.WithAlpha(curve.Evaluate(Elapsed));
}
