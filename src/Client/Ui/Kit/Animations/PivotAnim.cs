namespace EmberAndOath.Client;

public sealed class PivotAnim : NumberAnim
{
    public RectTransform? targetTransform;
    public float fromPivot, toPivot;

    /// <summary>The upright part of the pivot instead of the level one.</summary>
    public bool pivotOverY;

    protected override bool HasTarget => targetTransform != null;

    protected override float From => fromPivot;

    protected override float To => toPivot;

    protected override float Current
    {
        get => pivotOverY ? targetTransform!.Pivot.Y : targetTransform!.Pivot.X;
        set => targetTransform!.Pivot = pivotOverY ? targetTransform.Pivot with { Y = value } : targetTransform.Pivot with { X = value };
    }
}
