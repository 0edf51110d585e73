using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>Moves its target to a position, or to another object, which may move meanwhile.</summary>
public abstract class PlaceAnim : ValueAnim<Vector3>
{
    public Transform? targetTransform;

    /// <summary>Used instead of <see cref="fromPosition"/> if it is set.</summary>
    public Transform? fromTransform;

    /// <summary>Used instead of <see cref="toPosition"/> if it is set.</summary>
    public Transform? toTransform;

    public Vector3 fromPosition, toPosition;

    protected override bool HasTarget => targetTransform != null;

    protected override Vector3 From => fromTransform is null ? fromPosition : PlaceOf(fromTransform);

    // The interface and the map are flat.
    protected override Vector3 To => (toTransform is null ? toPosition : PlaceOf(toTransform)) with { Z = 0 };

    protected abstract Vector3 PlaceOf(Transform transform);

    protected override Vector3 Between(Vector3 start, Vector3 end, float share) => start + share * (end - start);
}
