namespace EmberAndOath.Client;

/// <summary>Covers its whole canvas, wherever in it the object stands.</summary>
public sealed class ResizeToFullScreen : Component
{
    public required Canvas canvasScaler;

    protected override void OnEnable()
    {
        SceneObject.Rect!.Position = canvasScaler.Transform.Position;
        SceneObject.Rect!.SetSize(Axis.HORIZONTAL, canvasScaler.Rect.Width);
        SceneObject.Rect!.SetSize(Axis.VERTICAL, canvasScaler.Rect.Height);
    }
}
