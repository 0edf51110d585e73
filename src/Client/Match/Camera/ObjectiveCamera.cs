using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>Moves a camera so far away that it shows the whole map. The corners of the map are marked by four objects.</summary>
public sealed class ObjectiveCamera : Component
{
    /// <summary>The smallest ratio of width to height. A narrower map gets empty space beside it.</summary>
    private const float NARROWEST = 1.4973f;

    public required Camera camera;

    // Those that aren't set are found by their tags.
    public SceneObject? mapGo;
    public SceneObject? topLeftAnchorGo;
    public SceneObject? bottomLeftAnchorGo;
    public SceneObject? topRightAnchorGo;
    public SceneObject? bottomRightAnchorGo;

    private bool initialized;
    private float mapAspectRatio;

    public float minZ { get; private set; }

    public Vector3 resetPosition { get; private set; }

    /// <summary>Length of one unit of the picture in units of the map.</summary>
    public float MapUnitsPerUnit { get; private set; } = 1;

    public float MapAspectRatio => initialized ? mapAspectRatio : throw new InvalidOperationException("ObjectiveCamera not initialized");

    /// <summary>Places the camera anew, after the map or the window has changed.</summary>
    public void ForceInitialize()
    {
        initialized = false;
        Initialize();
    }

    // The map may be loaded after its camera.
    protected override void OnEnable() => StartRoutine(Routines.Until(() => initialized || Initialize()));

    private bool Initialize()
    {
        if (!MapAnchors.Find(ref mapGo, ref topLeftAnchorGo, ref bottomLeftAnchorGo, ref topRightAnchorGo, ref bottomRightAnchorGo))
            return false;

        Vector3 topLeft = topLeftAnchorGo.Transform.Position, topRight = topRightAnchorGo.Transform.Position;
        Vector3 bottomLeft = bottomLeftAnchorGo.Transform.Position, bottomRight = bottomRightAnchorGo.Transform.Position;
        float height = Vector3.Distance(topRight, bottomRight);
        float width = MathF.Max(Vector3.Distance(bottomRight, bottomLeft), NARROWEST * height);
        mapAspectRatio = width / height;

        float slope = MathF.Tan(float.DegreesToRadians(camera.FieldOfView) / 2);
        float distance = MathF.Max(width / 2 / camera.Aspect / slope, height / 2 / slope);
        minZ = bottomRight.Z - distance;
        MapUnitsPerUnit = 2 * distance * slope / (camera.Image?.Height ?? Screen.Height / ScreenScaler.Scale);
        float tilt = float.DegreesToRadians(90 - mapGo.Transform.Euler.X);
        float middle = (topRight.Y + bottomRight.Y) / 2 - height * MathF.Cos(tilt) * slope / 2;
        resetPosition = new Vector3((topLeft.X + topRight.X) / 2, middle, minZ);
        camera.Transform.Position = resetPosition;
        initialized = true;
        return true;
    }
}
