/*
 * Slides a rectangle between two anchored positions along a curve.
 */
using System.Numerics;

namespace EmberAndOath.Client;

public sealed class FollowCurveAnchoredPosition : FollowCurve
{
    public Vector2 initialPosition, finalPosition;
    public float speed = 1;

    /// <summary>
    /// Clamping cuts off a curve's overshoot. Speed 2 runs the curve in half the time.
    /// </summary>
    protected override void Update() => SceneObject.Rect!.AnchoredPosition =
        Vector2.Lerp(initialPosition, finalPosition, Math.Clamp(curve.Evaluate(speed * Elapsed), 0, 1));
}
