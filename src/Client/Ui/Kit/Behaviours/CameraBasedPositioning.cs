using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>Stands at a point of the camera's view.</summary>
public sealed class CameraBasedPositioning : Component
{
    public required Camera cam;

    /// <summary>Shares from the lower left corner.</summary>
    public Vector2 position;

    public Vector3 offset;

    protected override void Awake() =>
        Transform.Position = cam.ScreenToWorld(new Vector3(position.X * Screen.Width, position.Y * Screen.Height, 0)) + offset;
}
