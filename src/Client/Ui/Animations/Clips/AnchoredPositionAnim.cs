/*
 * Moves a RectTransform in a straight line by its AnchoredPosition. ValueAnim supplies the timing
 * and the curve, and starts from the present position instead of fromPosition if asked to.
 */
using System.Numerics;

namespace EmberAndOath.Client;

public sealed class AnchoredPositionAnim : ValueAnim<Vector2>
{
    public RectTransform? targetTransform;
    public Vector2 fromPosition, toPosition;

    protected override bool HasTarget => targetTransform != null;

    protected override Vector2 From => fromPosition;

    protected override Vector2 To => toPosition;

    protected override Vector2 Current
    {
        get => targetTransform!.AnchoredPosition;
        set => targetTransform!.AnchoredPosition = value;
    }

    protected override Vector2 Between(Vector2 start, Vector2 end, float share) => start + share * (end - start);
}
