using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>Shows something as long as its object is pressed.</summary>
public sealed class EnableOnTouchDown : Component, IPressHandler
{
    public required SceneObject obj;

    public void OnPress(Pointer pointer) => obj.Active = true;

    public void OnRelease(Pointer pointer) => obj.Active = false;
}

/// <summary>Shows one thing in place of another as long as its object is pressed.</summary>
public sealed class EnableAndDisableOnTouchDown : Component, IPressHandler
{
    public required SceneObject enableGo, disableGo;

    public void OnPress(Pointer pointer) => Show(isPressed: true);

    public void OnRelease(Pointer pointer) => Show(isPressed: false);

    private void Show(bool isPressed)
    {
        enableGo.Active = isPressed;
        disableGo.Active = !isPressed;
    }
}

/// <summary>Gives something another size as long as its object is pressed.</summary>
public sealed class ScaleOnTouchDown : Component, IPressHandler
{
    public required SceneObject obj;
    public Vector2 scale;

    private Vector2 originalScale;

    public void OnPress(Pointer pointer) => obj.Transform.LocalScale = new Vector3(scale, 0);

    public void OnRelease(Pointer pointer) => obj.Transform.LocalScale = new Vector3(originalScale, 0);

    protected override void Start() => originalScale = new Vector2(obj.Transform.LocalScale.X, obj.Transform.LocalScale.Y);
}
