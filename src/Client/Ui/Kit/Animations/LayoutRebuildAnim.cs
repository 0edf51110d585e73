namespace EmberAndOath.Client;

/// <summary>Updates a layout in each frame, while another clip changes the size of something in it.</summary>
public sealed class LayoutRebuildAnim : BaseAnim
{
    public RectTransform? targetTransform;

    protected override void InitializeAnimation() => targetTransform?.LayoutChanged();

    protected override void Animate(float progress) => targetTransform?.LayoutChanged();
}
