namespace EmberAndOath.Client;

/// <summary>Moves along a curve of game time from the moment its object is switched on.</summary>
public abstract class FollowCurve : Component
{
    public Curve curve = Curve.Straight;

    private float enableTime;

    protected float Elapsed => GameTime.Now - enableTime;

    protected override void OnEnable() => enableTime = GameTime.Now;
}
