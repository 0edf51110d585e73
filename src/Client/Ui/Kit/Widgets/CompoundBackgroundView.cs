namespace EmberAndOath.Client;

/// <summary>A background whose upper part is a picture; the rest below it is opaque.</summary>
public sealed class CompoundBackgroundView : Component
{
    public required Widget image, opaqueBackground;

    protected override void Awake() => OnResized();

    protected override void OnResized() =>
        opaqueBackground.Rect.SetSize(Axis.VERTICAL, SceneObject.Rect!.Height - image.Rect.Height);
}
