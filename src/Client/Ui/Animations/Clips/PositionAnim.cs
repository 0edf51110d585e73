/*
 * Moves its target by Position, and reads fromTransform and toTransform in the same coordinates.
 */
using System.Numerics;

namespace EmberAndOath.Client;

public sealed class PositionAnim : PlaceAnim
{
    protected override Vector3 Current
    {
        get => targetTransform!.Position;
        set => targetTransform!.Position = value;
    }

    protected override Vector3 PlaceOf(Transform transform) => transform.Position;
}
