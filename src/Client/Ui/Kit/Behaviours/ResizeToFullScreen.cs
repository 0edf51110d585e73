namespace EmberAndOath.Client;

/// <summary>Makes its object cover the whole canvas, whatever its parent is.</summary>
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
