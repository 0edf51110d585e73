/*
 * Picks a new random offset in each frame, independent of the last one.
 */
using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>Shakes its target around its parent's origin, by a distance that grows or shrinks.</summary>
public sealed class PositionNoiseAnim : BaseAnim
{
    public Transform? targetTransform;
    public Curve curve = Curve.Straight;
    public float from, to;

    protected override void InitializeAnimation() { }

    protected override void Animate(float progress)
    {
        if (targetTransform is null)
            return;

        // From 10 to 0 on a straight curve, the reach at half time is 5, so each axis lies between
        // -5 and 5. Only an end value of 0 brings the target to rest at the origin.
        float reach = from + Math.Clamp(curve.Evaluate(progress), 0, 1) * (to - from);
        targetTransform.LocalPosition = progress > 0 ? new Vector3(Within(reach), Within(reach), 0) : Vector3.Zero;
    }

    private static float Within(float reach) => (Chance.ForLooks.NextSingle() * 2 - 1) * reach;
}
