using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>Takes its target to a place, or to another object, also one that moves on.</summary>
public abstract class PlaceAnim : ValueAnim<Vector3>
{
    public Transform? targetTransform;

    /// <summary>Goes before <see cref="fromPosition"/>.</summary>
    public Transform? fromTransform;

    /// <summary>Goes before <see cref="toPosition"/>.</summary>
    public Transform? toTransform;

    public Vector3 fromPosition, toPosition;

    protected override bool HasTarget => targetTransform != null;

    protected override Vector3 From => fromTransform is null ? fromPosition : PlaceOf(fromTransform);

    // Everything ends in the plane of the interface or the map.
    protected override Vector3 To => (toTransform is null ? toPosition : PlaceOf(toTransform)) with { Z = 0 };

    protected abstract Vector3 PlaceOf(Transform transform);

    protected override Vector3 Between(Vector3 start, Vector3 end, float share) => start + share * (end - start);
}
