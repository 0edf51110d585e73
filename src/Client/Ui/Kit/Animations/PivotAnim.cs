/*
 * Moves one coordinate of a rectangle's pivot between two values.
 */
namespace EmberAndOath.Client;

public sealed class PivotAnim : NumberAnim
{
    public RectTransform? targetTransform;
    public float fromPivot, toPivot;

    /// <summary>Changes the pivot's Y instead of its X.</summary>
    public bool pivotOverY;

    protected override bool HasTarget => targetTransform != null;

    protected override float From => fromPivot;

    protected override float To => toPivot;

    protected override float Current
    {
        get => pivotOverY ? targetTransform!.Pivot.Y : targetTransform!.Pivot.X;
        // The other coordinate is written back as it was, so two clips can drive X and Y
        // separately.
        set => targetTransform!.Pivot = pivotOverY ? targetTransform.Pivot with { Y = value } : targetTransform.Pivot with { X = value };
    }
}
