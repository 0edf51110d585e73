/*
 * Slides a rectangle sideways between two anchored positions and keeps its Y. Current uses the
 * target unchecked, so HasTarget must hold before it is used.
 */
namespace EmberAndOath.Client;

public sealed class AnchoredPositionXAnim : NumberAnim
{
    public RectTransform? targetTransform;
    public float fromPosition, toPosition;

    protected override bool HasTarget => targetTransform != null;

    protected override float From => fromPosition;

    protected override float To => toPosition;

    protected override float Current
    {
        get => targetTransform!.AnchoredPosition.X;
        set => targetTransform!.AnchoredPosition = targetTransform.AnchoredPosition with { X = value };
    }
}
