using System.Numerics;
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>
/// Moves the camera over the map, when the player drags or zooms, and by itself to where something happens. The object of this component
/// moves, its child <see cref="cameraRotator"/> tilts, and the <see cref="camera"/> is a child of that.
/// </summary>
public sealed partial class CameraController : Component
{
    private const float TRANSITION_SPEED = 800;

    /// <summary>How far a chip reaches to each side of its place, and upwards together with its figure, in units of the interface.</summary>
    private const float CHIP_SIDE = 66, CHIP_TOP = 100;

    /// <summary>How far a fight for a territory reaches from its chip's place. The attackers arrive beside the chip or above it.</summary>
    private const float FIGHT_SIDE = 100, FIGHT_TOP = 150;

    public required SceneObject cameraRotator;
    public required Camera camera;
    public MapBalloonHelpViewController? mapBalloonHelpViewController;
    public MapBalloonPingHelpViewController? mapBalloonPingHelpViewController;

    /// <summary>How far the open troop wheel reaches up from the lower edge of the window, in units of the interface.</summary>
    public float wheelHeight;

    // Those that aren't set are found by their tags.
    public SceneObject? mapGo, topLeftAnchorGo, bottomLeftAnchorGo, topRightAnchorGo, bottomRightAnchorGo;

    /// <summary>Raised after each change of the camera's position, zoom or tilt.</summary>
    public Signal Moved = new();

    private readonly List<MapCover> covers = [];
    private MapViewController? mapViewController;
    private bool needsRoom, showsFights;

    /// <summary>The limits of the camera. Null until the map is there.</summary>
    private CameraRoom? room;

    /// <summary>The bounds of the map. Y points up, so Top is the southern edge.</summary>
    public SKRect mapBounds { get; private set; }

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

    /// <summary>Keeps the map flat even in the style that tilts it.</summary>
    public bool DisableTilt { get; set; }

    /// <summary>0 shows the whole map, 1 is as near as it gets.</summary>
    public float NormalizedZoom { get; private set; }

    /// <summary>The rotation in degrees. At 0 the camera looks straight at the map; 355 is a tilt by 5 degrees.</summary>
    public float CameraTilt
    {
        get => cameraRotator.Transform.LocalEuler.X;
        private set => cameraRotator.Transform.LocalEuler = new Vector3(360 - value, 0, 0);
    }

    /// <summary>Length of one unit of the interface in units of the map, at the current zoom.</summary>
    public float MapUnitsPerUnit { get; private set; } = 1;

    /// <summary>Set while a round is played: then no panel covers the fights around the chips either, and the whole map is a little smaller.</summary>
    public bool ShowsFights
    {
        get => showsFights;
        set
        {
            if (showsFights == value)
                return;

            showsFights = value;
            MakeRoom();
        }
    }

    /// <summary>The areas of the view that panels cover, in shares of its size from its lower left corner.</summary>
    public IEnumerable<SKRect> Covered => camera.Image is null ? covers.Select(cover => cover.Area) : [];

    private bool IsTilted => !DisableTilt && SettingsController.NewMapStyle;

    private static float InterfaceWidth => Screen.Width / ScreenScaler.Scale;

    private static float InterfaceHeight => Screen.Height / ScreenScaler.Scale;

    private float OpenWheel => aboveWheel is null ? 0 : wheelHeight / InterfaceHeight;

    private float Slope => MathF.Tan(Space.ToRadians(camera.FieldOfView) / 2);

    public static CameraController Build(string name = "Camera")
    {
        var camera = new Camera { Layers = GameAssetHelper.Instance.normalLayerMask };
        var firelight = new Firelight { camera = camera };
        var rotator = new SceneObject("Rotator");
        rotator.AddChild(new SceneObject("Camera", camera)).AddChild(new SceneObject("Firelight", firelight));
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

    /// <summary>Call this when the panels over the map have changed. The camera adapts in the next frame, when the layout is complete.</summary>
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

    /// <summary>Uses this map. Only needed where a scene has several.</summary>
    public void ShowOnly(SceneObject map)
    {
        mapGo = map;
        topLeftAnchorGo = Find(MapAnchors.TOP_LEFT);
        bottomLeftAnchorGo = Find(MapAnchors.BOTTOM_LEFT);
        topRightAnchorGo = Find(MapAnchors.TOP_RIGHT);
        bottomRightAnchorGo = Find(MapAnchors.BOTTOM_RIGHT);

        SceneObject Find(string tag) => map.Children.ToArray().First(child => child.Tag == tag);
    }

    /// <summary>Computes the limits of the camera, once the map is there. Later calls do nothing.</summary>
    public void Initialize()
    {
        if (room is not null || MapViewController == null
            || !MapAnchors.Find(ref mapGo, ref topLeftAnchorGo, ref bottomLeftAnchorGo, ref topRightAnchorGo, ref bottomRightAnchorGo))
            return;

        Vector3 from = bottomLeftAnchorGo.Transform.Position, to = topRightAnchorGo.Transform.Position;
        mapBounds = new SKRect(from.X, from.Y, to.X, to.Y);
        FindRoom();
        Settle();
    }

    /// <summary>Computes the limits anew, after the map has changed.</summary>
    public void ForceInitialize()
    {
        room = null;
        Initialize();
    }

    /// <summary>
    /// Computes the limits anew, after the window or the style of the map has changed, and keeps the zoom. If the camera is moving,
    /// it jumps to its goal.
    /// </summary>
    public void FitScreen()
    {
        float zoom = room?.CalculateNormalizedZoomFactor(goal.Z) ?? 0;
        ForceInitialize();
        SetNormalizedZoom(zoom);
        RiseAboveWheel(aboveWheel);
    }

    public void UpdateMapStyle(bool newStyle) => FitScreen();

    /// <summary>A positive amount zooms in.</summary>
    public void Zoom(float amount)
    {
        if (room is null)
            return;

        Place(Transform.Position with { Z = Transform.Position.Z + room.mapZoomFactor * amount });
    }

    /// <summary>Enlarges the map by a factor. The place under the given point of the screen stays there.</summary>
    public void Magnify(Vector2 around, float factor)
    {
        if (room is null)
            return;

        Vector3 held = camera.ScreenToPlane(around);
        Place(Transform.Position with { Z = Transform.Position.Z / factor });
        Place(Transform.Position + held - camera.ScreenToPlane(around));
    }

    public void Move(Vector3 direction)
    {
        if (room is null)
            return;

        Place(Transform.Position + direction * room.mapScrollFactor);
    }

    /// <summary>Moves the place under one point of the screen to another point.</summary>
    public void Drag(Vector2 fromScreen, Vector2 toScreen) =>
        Place(Transform.Position + camera.ScreenToPlane(fromScreen) - camera.ScreenToPlane(toScreen));

    public void SetNormalizedZoom(float zoom)
    {
        if (room is not null)
            Place(goal with { Z = room.CalculateZForNormalizedZoom(zoom) });
    }

    /// <summary>The zoom at the start of a match: the whole map on screens of all sizes.</summary>
    public float GetNormalizedZoomForScreenSize(float screenSize) => 0;

    private void FindRoom()
    {
        room = new CameraRoom(FindView()) { OpenWheel = OpenWheel };
        needsRoom = false;
    }

    private CameraView FindView()
    {
        float width = InterfaceWidth, height = InterfaceHeight, side = showsFights ? FIGHT_SIDE : CHIP_SIDE;
        return new CameraView
        {
            Land = mapBounds, FieldOfView = camera.FieldOfView, Aspect = camera.Aspect, IsTilted = IsTilted,
            Chips = [.. MapViewController!.nationViewControllers.OfType<NationViewController>().Select(PlaceOf),
                .. SeaRoutes.FindExits(MapViewController.MapData)],
            Chip = new SKRect(-side / width, -CHIP_SIDE / height, side / width, (showsFights ? FIGHT_TOP : CHIP_TOP) / height),
            Panels = [.. Covered],
            Wheel = camera.Image is null ? wheelHeight / height : 0,
        };

        static Vector2 PlaceOf(NationViewController territory)
        {
            Vector3 place = territory.GetNationIconsPosition();
            return new Vector2(place.X, place.Y);
        }
    }

    private void Place(Vector3 place)
    {
        if (room is null)
            return;

        Routine?.Stop();
        glancedFrom = null;
        goal = room.RestrictedPosition(place);
        Transform.Position = goal;
        Settle();
    }

    private void Settle() => Settle(room!.CalculateNormalizedZoomFactor(Transform.Position.Z));

    private void Settle(float zoom)
    {
        NormalizedZoom = zoom;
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
