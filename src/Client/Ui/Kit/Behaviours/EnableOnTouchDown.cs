namespace EmberAndOath.Client;

/// <summary>Shows another object while its own is pressed.</summary>
public sealed class EnableOnTouchDown : Component, IPressHandler
{
    public required SceneObject obj;

    public void OnPress(Pointer pointer) => obj.Active = true;

    public void OnRelease(Pointer pointer) => obj.Active = false;
}
