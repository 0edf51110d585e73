/*
 * Moves a transform relative to its parent; PlaceOf reads any given transform in that same local
 * space.
 */
using System.Numerics;

namespace EmberAndOath.Client;

public sealed class LocalPositionAnim : PlaceAnim
{
    protected override Vector3 Current
    {
        get => targetTransform!.LocalPosition;
        set => targetTransform!.LocalPosition = value;
    }

    protected override Vector3 PlaceOf(Transform transform) => transform.LocalPosition;
}
