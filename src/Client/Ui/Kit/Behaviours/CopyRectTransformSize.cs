namespace EmberAndOath.Client;

/// <summary>Keeps to the size of another rectangle.</summary>
public sealed class CopyRectTransformSize : Component
{
    public required RectTransform baseTransform;

    protected override void Update()
    {
        SceneObject.Rect!.SetSize(Axis.HORIZONTAL, baseTransform.Width);
        SceneObject.Rect!.SetSize(Axis.VERTICAL, baseTransform.Height);
    }
}
