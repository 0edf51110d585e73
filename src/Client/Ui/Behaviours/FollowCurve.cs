/*
 * Animates a property of a scene object with a curve, evaluated at the game time since the object
 * was enabled. The base class notes the start in OnEnable, so enabling again restarts the motion,
 * and the subclasses write the result in Update. Positions clamp the curve to 0 to 1, which cuts
 * off overshoot, while alpha and rotation use its raw value.
 */
using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>Moves along a curve of game time from the moment its object is switched on.</summary>
public abstract class FollowCurve : Component
{
    public Curve curve = Curve.Straight;

    private float enableTime;

    protected float Elapsed => GameTime.Now - enableTime;

    protected override void OnEnable() => enableTime = GameTime.Now;
}

public sealed class FollowCurveAnchoredPosition : FollowCurve
{
    public Vector2 initialPosition, finalPosition;
    public float speed = 1;

    protected override void Update() => SceneObject.Rect!.AnchoredPosition =
        Vector2.Lerp(initialPosition, finalPosition, Math.Clamp(curve.Evaluate(speed * Elapsed), 0, 1));
}

public sealed class FollowCurveLocalPosition : FollowCurve
{
    public Vector2 initialPosition, finalPosition;
    public float speed = 1;

    protected override void Update() => Transform.LocalPosition =
        new Vector3(Vector2.Lerp(initialPosition, finalPosition, Math.Clamp(curve.Evaluate(speed * Elapsed), 0, 1)), 0);
}

public sealed class FollowCurveImageAlpha : FollowCurve
{
    private Image image = null!;

    protected override void OnEnable()
    {
        base.OnEnable();
        image = SceneObject.Get<Image>()!;
        // Applies the alpha for time zero at once instead of at the next Update. It needs the
        // start time and the image set above.
        Update();
    }

    protected override void Update() => image.Color = image.Color.WithAlpha(curve.Evaluate(Elapsed));
}

public sealed class FollowCurveRotation : FollowCurve
{
    public Vector3 axis;

    protected override void Update() => Transform.Euler = axis * curve.Evaluate(Elapsed);
}
