namespace EmberAndOath.Client;

/// <summary>Copies the size of another rectangle in each frame.</summary>
public sealed class CopyRectTransformSize : Component
{
    public required RectTransform baseTransform;

    protected override void Update()
    {
        SceneObject.Rect!.SetSize(Axis.HORIZONTAL, baseTransform.Width);
        SceneObject.Rect!.SetSize(Axis.VERTICAL, baseTransform.Height);
    }
}
