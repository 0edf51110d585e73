namespace EmberAndOath.Client;

/// <summary>Changes a value along a curve, in seconds of game time since it was enabled.</summary>
public abstract class FollowCurve : Component
{
    public Curve curve = Curve.Straight;

    private float enableTime;

    protected float Elapsed => GameTime.Now - enableTime;

    protected override void OnEnable() => enableTime = GameTime.Now;
}
