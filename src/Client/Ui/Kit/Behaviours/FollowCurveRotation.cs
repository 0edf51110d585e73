/*
 * Turns an object by the axis times the curve's unclamped value.
 */
using System.Numerics;

namespace EmberAndOath.Client;

public sealed class FollowCurveRotation : FollowCurve
{
    public Vector3 axis;

    protected override void Update() => Transform.Euler = axis * curve.Evaluate(Elapsed);
}
