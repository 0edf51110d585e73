namespace EmberAndOath.Client;

/// <summary>Reacts to each movement of a camera: the one that was set, otherwise that of its <see cref="MapPreview"/> or scene.</summary>
public abstract class CameraFollower : Component
{
    private CameraController? cameraController;

    public CameraController? CameraController
    {
        get => cameraController;
        set
        {
            if (ReferenceEquals(cameraController, value))
                return;

            if (cameraController is not null)
                cameraController.Moved -= Follow;
            cameraController = value;
            if (value is not null)
                value.Moved += Follow;
            if (SceneObject is not null)
                Follow();
        }
    }

    protected override void Awake()
    {
        CameraController ??= SceneObject.GetInParents<MapPreview>()?.cameraController ?? Scenes.FindFirst<CameraController>();
        Follow();
    }

    protected override void OnDestroy() => CameraController = null;

    protected abstract void Follow();
}
