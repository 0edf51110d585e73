/*
 * Scales its target equally on all axes. Only X is read as the present scale, so an uneven target
 * becomes even at the first change.
 */
using System.Numerics;

namespace EmberAndOath.Client;

public sealed class ScaleAnim : NumberAnim
{
    public Transform? targetTransform;
    public float fromScale, toScale = 1;

    protected override bool HasTarget => targetTransform != null;

    protected override float From => fromScale;

    protected override float To => toScale;

    protected override float Current
    {
        get => targetTransform!.LocalScale.X;
        set => targetTransform!.LocalScale = new Vector3(value);
    }
}
