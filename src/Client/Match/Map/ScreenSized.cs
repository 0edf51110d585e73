using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>Keeps what stands on the map equally large on the screen and lets it face the camera.</summary>
public sealed class ScreenSized : Component
{
    private CameraController? cameraController;

    public CameraController? CameraController
    {
        get => cameraController;
        set
        {
            if (cameraController is not null)
                cameraController.Moved -= Follow;
            cameraController = value;
            if (cameraController is null)
                return;

            cameraController.Moved += Follow;
            Follow();
        }
    }

    protected override void OnDestroy() => CameraController = null;

    private void Follow()
    {
        Transform.LocalScale = new Vector3(cameraController!.MapUnitsPerUnit);
        Transform.LocalEuler = new Vector3(cameraController.CameraTilt, 0, 0);
    }
}
