using System.Collections;
using System.Numerics;
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>
/// Moves the camera over the map: after the player's fingers, or by itself to where something happens. Its own object
/// moves, a child tilts, and the camera sits on that.
/// </summary>
public sealed partial class CameraController : Component
{
    private const float TRANSITION_SPEED = 800;

    /// <summary>What a chip takes to each side of its place, and upwards together with its figure.</summary>
    private const float CHIP_SIDE = 66, CHIP_TOP = 100;

    public required SceneObject cameraRotator;
    public required Camera camera;
    public MapBalloonHelpViewController? mapBalloonHelpViewController;
    public MapBalloonPingHelpViewController? mapBalloonPingHelpViewController;

    /// <summary>What tools cover at the lower edge while their wheel is open, in units of the interface.</summary>
    public float wheelHeight;

    // What isn't set is found by its tag.
    public SceneObject? mapGo, topLeftAnchorGo, bottomLeftAnchorGo, topRightAnchorGo, bottomRightAnchorGo;

    /// <summary>Raised whenever the camera sees the map from elsewhere.</summary>
    public Signal Moved = new();

    private readonly List<Nation> lastNationsMovedTo = [];
    private readonly List<MapCover> covers = [];
    private MapViewController? mapViewController;
    private CameraRoom? room;
    private bool moving, needsRoom;

    /// <summary>The map from its lower left to its upper right corner.</summary>
    public static SKRect mapBounds { get; private set; }

    public MapViewController? MapViewController
    {
        get => mapViewController;
        set
        {
            mapViewController = value;
            foreach (CameraFollower follower in value?.SceneObject.GetAllBelow<CameraFollower>(includeInactive: true) ?? [])
                follower.CameraController = this;
        }
    }

    public Camera Camera => camera;

    public Vector3 CameraPosition => camera.Transform.Position;

    public Routine? Routine { get; private set; }

    /// <summary>The map stays flat, whatever its style.</summary>
    public bool DisableTilt { get; set; }

    public bool IsMoving => moving;

    /// <summary>0 shows the whole map, 1 is as near as it gets.</summary>
    public float NormalizedZoom { get; private set; }

    /// <summary>What the player last chose with his own fingers; -1 before he did.</summary>
    public float UserDefinedZoom { get; private set; } = -1;

    /// <summary>Degrees by which the map leans back.</summary>
    public float CameraTilt
    {
        get => cameraRotator.Transform.LocalEuler.X;
        private set => cameraRotator.Transform.LocalEuler = new Vector3(360 - value, 0, 0);
    }

    /// <summary>Units of the map that look as long as one unit of the interface.</summary>
    public float MapUnitsPerUnit { get; private set; } = 1;

    private bool IsTilted => !DisableTilt && SettingsController.NewMapStyle;

    private static float InterfaceWidth => Screen.Width / ScreenScaler.Scale;

    private static float InterfaceHeight => Screen.Height / ScreenScaler.Scale;

    private float Slope => MathF.Tan(Space.ToRadians(camera.FieldOfView) / 2);

    public static CameraController Build(string name = "Camera")
    {
        var camera = new Camera { Layers = GameAssetHelper.Instance.normalLayerMask };
        var rotator = new SceneObject("Rotator");
        rotator.AddChild(new SceneObject("Camera", camera)).AddChild(new SceneObject("Firelight", new Firelight { camera = camera }));
        var controller = new CameraController { camera = camera, cameraRotator = rotator };
        var rig = new SceneObject(name, controller);
        rig.AddChild(rotator);
        return controller;
    }

    protected override void Start()
    {
        EventsManager.Instance.OnMapStyleChanged += UpdateMapStyle;
        EventsManager.Instance.OnActionAutofocusChanged += UpdateFollowCamera;
        Screen.Resized += FitScreen;
    }

    protected override void OnDestroy()
    {
        Screen.Resized -= FitScreen;
        if (!EventsManager.HasInstance)
            return;

        EventsManager.Instance.OnMapStyleChanged -= UpdateMapStyle;
        EventsManager.Instance.OnActionAutofocusChanged -= UpdateFollowCamera;
    }

    protected override void Update()
    {
        if (room is null)
            Initialize();
        else if (needsRoom)
            GlideIntoRoom();
    }

    /// <summary>What stands before the map is different now. The map follows in the next frame, when all panels have their places.</summary>
    public void MakeRoom() => needsRoom = true;

    internal void Add(MapCover cover)
    {
        covers.Add(cover);
        MakeRoom();
    }

    internal void Remove(MapCover cover)
    {
        covers.Remove(cover);
        MakeRoom();
    }

    /// <summary>Looks at this map, whichever others there are.</summary>
    public void ShowOnly(SceneObject map)
    {
        mapGo = map;
        topLeftAnchorGo = Find(MapAnchors.TOP_LEFT);
        bottomLeftAnchorGo = Find(MapAnchors.BOTTOM_LEFT);
        topRightAnchorGo = Find(MapAnchors.TOP_RIGHT);
        bottomRightAnchorGo = Find(MapAnchors.BOTTOM_RIGHT);

        SceneObject Find(string tag) => map.Children.ToArray().First(child => child.Tag == tag);
    }

    /// <summary>Learns the map's corners, once there are any.</summary>
    public void Initialize()
    {
        if (room is not null || MapViewController == null
            || !MapAnchors.Find(ref mapGo, ref topLeftAnchorGo, ref bottomLeftAnchorGo, ref topRightAnchorGo, ref bottomRightAnchorGo))
            return;

        Vector3 from = bottomLeftAnchorGo.Transform.Position, to = topRightAnchorGo.Transform.Position;
        mapBounds = new SKRect(from.X, from.Y, to.X, to.Y);
        room = new CameraRoom(FindView());
        needsRoom = false;
        Settle();
    }

    /// <summary>For a map that is different now.</summary>
    public void ForceInitialize()
    {
        room = null;
        Initialize();
    }

    /// <summary>Another window gives other limits; the player keeps his zoom.</summary>
    public void FitScreen()
    {
        float zoom = NormalizedZoom;
        ForceInitialize();
        SetNormalizedZoom(zoom);
    }

    public void UpdateMapStyle(bool newStyle) => ForceInitialize();

    /// <summary>Spreading the fingers by an amount above 0 comes nearer.</summary>
    public void Zoom(float amount)
    {
        if (room is null)
            return;

        Stop();
        ZoomTo(Transform.Position.Z + room.mapZoomFactor * amount);
    }

    /// <summary>Shows the map so many times as large, and what lies under a point of the screen stays there.</summary>
    public void Magnify(Vector2 around, float factor)
    {
        if (room is null)
            return;

        Stop();
        Vector3 held = camera.ScreenToPlane(around);
        ZoomTo(Transform.Position.Z / factor);
        Place(Transform.Position + held - camera.ScreenToPlane(around));
    }

    public void Move(Vector3 direction)
    {
        if (room is null)
            return;

        Stop();
        Place(Transform.Position + direction * room.mapScrollFactor);
    }

    /// <summary>Moves the map as a finger does that lies on it.</summary>
    public void Drag(Vector2 fromScreen, Vector2 toScreen)
    {
        Stop();
        Place(Transform.Position + camera.ScreenToPlane(fromScreen) - camera.ScreenToPlane(toScreen));
    }

    public void SetNormalizedZoom(float zoom)
    {
        if (room is not null)
            Place(Transform.Position with { Z = room.CalculateZForNormalizedZoom(zoom) });
    }

    /// <summary>A match begins with the whole map, whatever the screen.</summary>
    public float GetNormalizedZoomForScreenSize(float screenSize) => 0;

    private CameraView FindView()
    {
        float width = InterfaceWidth, height = InterfaceHeight;
        bool isInPicture = camera.Image is not null;   // no panel stands before that
        return new CameraView
        {
            Land = mapBounds, FieldOfView = camera.FieldOfView, Aspect = camera.Aspect, IsTilted = IsTilted,
            Chips = [.. MapViewController!.nationViewControllers.OfType<NationViewController>().Select(PlaceOf),
                .. SeaRoutes.FindExits(MapViewController.MapData)],
            Chip = new SKRect(-CHIP_SIDE / width, -CHIP_SIDE / height, CHIP_SIDE / width, CHIP_TOP / height),
            Panels = isInPicture ? [] : [.. covers.Select(cover => cover.Area)],
            Wheel = isInPicture ? 0 : wheelHeight / height,
        };

        static Vector2 PlaceOf(NationViewController territory) =>
            territory.GetNationIconsPosition() is var place ? new Vector2(place.X, place.Y) : default;
    }

    private void ZoomTo(float z)
    {
        Place(Transform.Position with { Z = z });
        UserDefinedZoom = NormalizedZoom;
    }

    private void Place(Vector3 place)
    {
        if (room is null)
            return;

        goal = Transform.Position = room.RestrictedPosition(place);
        Settle();
    }

    private void Settle()
    {
        NormalizedZoom = room!.CalculateNormalizedZoomFactor(Transform.Position.Z);
        UpdateCameraTilt();
        float height = camera.Image?.Height ?? InterfaceHeight;
        MapUnitsPerUnit = 2 * MathF.Abs(Transform.Position.Z) * Slope / height;
        float balloons = 1 - 0.5f * Math.Clamp(NormalizedZoom, 0, 1);
        mapBalloonHelpViewController?.Zoom(balloons);
        mapBalloonPingHelpViewController?.Zoom(balloons);
        Moved.Invoke();
    }

    private void UpdateCameraTilt() => CameraTilt = CalculateTiltForZoom(NormalizedZoom);

    private float CalculateTiltForZoom(float zoom) => IsTilted
        ? float.Lerp(CameraRoom.NEW_STYLE_CAM_ROTATION, CameraRoom.NEW_STYLE_CAM_ROTATION_ZOOM_IN, Math.Clamp(zoom, 0, 1))
        : 0;
}
