namespace EmberAndOath.Client;

/// <summary>Copies position, pivot and size of another rectangle in each frame.</summary>
public sealed class CopyRectTransform : Component
{
    public required RectTransform baseTransform;

    protected override void Start() => Update();

    protected override void Update()
    {
        RectTransform rect = SceneObject.Rect!;
        rect.Position = baseTransform.Position;
        rect.Pivot = baseTransform.Pivot;
        rect.SetSize(Axis.HORIZONTAL, baseTransform.Width);
        rect.SetSize(Axis.VERTICAL, baseTransform.Height);
    }
}
