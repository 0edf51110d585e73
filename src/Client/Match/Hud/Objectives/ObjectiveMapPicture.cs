namespace EmberAndOath.Client;

/// <summary>The whole map in a brass frame. Its picture has the map's proportions; the sea around it fills the frame.</summary>
public sealed class ObjectiveMapPicture() : CameraFrame(new CameraImage())
{
    public ObjectiveCamera Camera
    {
        set
        {
            picture.Camera = value.camera;
            picture.SceneObject.Add(new ObjectiveMapSizer { objectiveCamera = value });
        }
    }
}
