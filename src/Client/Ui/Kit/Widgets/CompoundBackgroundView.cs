namespace EmberAndOath.Client;

/// <summary>A background with a picture at the top, and an opaque area that fills the height below it.</summary>
public sealed class CompoundBackgroundView : Component
{
    public required Widget image, opaqueBackground;

    protected override void Awake() => OnResized();

    protected override void OnResized() =>
        opaqueBackground.Rect.SetSize(Axis.VERTICAL, SceneObject.Rect!.Height - image.Rect.Height);
}
