/*
 * Moves an object between two local positions along a curve, whose value is clamped to 0 to 1; Z
 * becomes 0.
 */
using System.Numerics;

namespace EmberAndOath.Client;

public sealed class FollowCurveLocalPosition : FollowCurve
{
    public Vector2 initialPosition, finalPosition;
    public float speed = 1;

    protected override void Update() => Transform.LocalPosition =
        new Vector3(Vector2.Lerp(initialPosition, finalPosition, Math.Clamp(curve.Evaluate(speed * Elapsed), 0, 1)), 0);
}
