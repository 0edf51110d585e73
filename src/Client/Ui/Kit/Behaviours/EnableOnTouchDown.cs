namespace EmberAndOath.Client;

/// <summary>Shows something as long as its object is pressed.</summary>
public sealed class EnableOnTouchDown : Component, IPressHandler
{
    public required SceneObject obj;

    public void OnPress(Pointer pointer) => obj.Active = true;

    public void OnRelease(Pointer pointer) => obj.Active = false;
}
