using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>Keeps what stands on the map equally large on the screen and lets it face the camera.</summary>
public sealed class ScreenSized : CameraFollower
{
    protected override void Follow()
    {
        Transform.LocalScale = new Vector3(CameraController?.MapUnitsPerUnit ?? 1);
        Transform.LocalEuler = new Vector3(CameraController?.CameraTilt ?? 0, 0, 0);
    }
}
