namespace EmberAndOath.Client;

/// <summary>Shows one object in place of another while its own is pressed.</summary>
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
