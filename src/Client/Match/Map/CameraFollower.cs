namespace EmberAndOath.Client;

/// <summary>Does something whenever the camera sees the map from elsewhere.</summary>
public abstract class CameraFollower : Component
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
            if (value is not null)
                value.Moved += Follow;
            Follow();
        }
    }

    protected override void OnDestroy()
    {
        if (cameraController is not null)
            cameraController.Moved -= Follow;
    }

    protected abstract void Follow();
}
