using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>Moves its object to a point of a camera's view when it wakes.</summary>
public sealed class CameraBasedPositioning : Component
{
    public required Camera cam;

    /// <summary>Fractions of the screen's width and height, from the lower left corner.</summary>
    public Vector2 position;

    public Vector3 offset;

    protected override void Awake() =>
        Transform.Position = cam.ScreenToWorld(new Vector3(position.X * Screen.Width, position.Y * Screen.Height, 0)) + offset;
}
