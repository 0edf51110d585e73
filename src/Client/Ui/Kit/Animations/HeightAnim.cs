/*
 * Changes a rectangle's height between two values through SetSize, leaving the width alone.
 * Current needs a target, which HasTarget reports.
 */
namespace EmberAndOath.Client;

public sealed class HeightAnim : NumberAnim
{
    public RectTransform? rectTransform;
    public float from, to;

    protected override bool HasTarget => rectTransform != null;

    protected override float From => from;

    protected override float To => to;

    protected override float Current
    {
        get => rectTransform!.Height;
        set => rectTransform!.SetSize(Axis.VERTICAL, value);
    }
}
