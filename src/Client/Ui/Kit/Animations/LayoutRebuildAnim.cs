namespace EmberAndOath.Client;

/// <summary>Has a layout arranged again in every frame, while something in it changes its size.</summary>
public sealed class LayoutRebuildAnim : BaseAnim
{
    public RectTransform? targetTransform;

    protected override void InitializeAnimation() => targetTransform?.LayoutChanged();

    protected override void Animate(float progress) => targetTransform?.LayoutChanged();
}
