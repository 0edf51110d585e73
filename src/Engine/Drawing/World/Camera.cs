using System.Numerics;
using SkiaSharp;

namespace EmberAndOath.Engine;

/// <summary>
/// Sees the world along its object's +z and draws what it sees: behind the interface, or into a
/// <see cref="CameraImage"/> of the interface. A tour of what there is to see:
/// <list type="bullet">
/// <item><see cref="MeshRenderer"/> shows a <see cref="Mesh"/> in a <see cref="Material"/>; <see cref="SpriteRenderer"/>
/// shows a picture, <see cref="LineRenderer"/> an arrow, <see cref="OutlineRenderer"/> borders, <see cref="ParticleSystem"/>
/// smoke and sparks, <see cref="CrowdRenderer"/> a thousand soldiers, and a <see cref="Canvas"/> with
/// <see cref="Canvas.IsInMap"/> any widgets.</item>
/// <item>All of them are drawn by <see cref="Renderer.SortingLayer"/>, <see cref="Renderer.SortingOrder"/>, then the
/// farther ones first. A camera shows the objects whose <see cref="SceneObject.Layer"/> is among its <see cref="Layers"/>.</item>
/// <item>What can be touched has a <see cref="MeshCollider"/>: <see cref="Pick"/> finds it, and so do pointers.</item>
/// </list>
/// </summary>
public sealed class Camera : Component
{
    public const uint ALL_LAYERS = uint.MaxValue;

    private static readonly List<Camera> ACTIVE = [];

    private readonly CameraShake shake = new();
    private float fieldOfView = 60;
    private float flatHeight;
    private uint layers = ALL_LAYERS;

    /// <summary>The first active camera that draws behind the interface.</summary>
    public static Camera? Main
    {
        get
        {
            foreach (Camera camera in ACTIVE)
            {
                if (camera.Image is null)
                    return camera;
            }

            return null;
        }
    }

    /// <summary>Degrees from the lower to the upper edge.</summary>
    public float FieldOfView { get => fieldOfView; set => WorldPainter.Change(ref fieldOfView, value); }

    /// <summary>Above 0 the camera sees without perspective: as many units of the world from the lower to the upper edge.</summary>
    public float FlatHeight { get => flatHeight; set => WorldPainter.Change(ref flatHeight, value); }

    /// <summary>The layers it shows, one bit each.</summary>
    public uint Layers { get => layers; set => WorldPainter.Change(ref layers, value); }

    /// <summary>Gives it a world of its own: it shows only what lies below this object, and no other camera shows that.</summary>
    public SceneObject? World { get; set; }

    /// <summary>Width over height of what it sees.</summary>
    public float Aspect => Size.X / Size.Y;

    /// <summary>The picture in the interface that the camera draws into; null if it draws behind the interface.</summary>
    public CameraImage? Image { get; internal set; }

    internal static IReadOnlyList<Camera> Active => ACTIVE;

    internal bool IsShaking => shake.IsOn;

    private Vector2 Size => Image?.Rect.Size ?? new Vector2(Screen.Width, Screen.Height);

    /// <summary>Shows exactly these layers.</summary>
    public void ShowLayers(params ReadOnlySpan<int> shown)
    {
        uint bits = 0;
        foreach (int layer in shown)
            bits |= 1u << layer;
        Layers = bits;
    }

    public bool Shows(int layer) => (layers & (1u << layer)) != 0;

    internal bool Shows(SceneObject thing)
    {
        if (!Shows(thing.Layer))
            return false;
        if (World is not null)
            return thing.IsBelow(World);

        foreach (Camera other in ACTIVE)
        {
            if (other.World is not null && thing.IsBelow(other.World))
                return false;
        }

        return true;
    }

    /// <summary>
    /// Shakes the picture once; what pointers meet holds still. The magnitude is in degrees, the roughness in jolts a
    /// second, the times in seconds.
    /// </summary>
    public void Shake(float magnitude, float roughness, float fadeInTime, float fadeOutTime) =>
        shake.Add(magnitude, roughness, fadeInTime, fadeOutTime);

    /// <summary>Pixels from the window's bottom left, and as z the distance along the view. In an image: its own units.</summary>
    public Vector3 WorldToScreen(Vector3 world)
    {
        Vector3 place = Look().Project(world);
        return place with { Y = Size.Y - place.Y };
    }

    /// <summary>Shares of the picture from its bottom left, and as z the distance along the view.</summary>
    public Vector3 WorldToView(Vector3 world)
    {
        Vector3 screen = WorldToScreen(world);
        return new Vector3(screen.X / Size.X, screen.Y / Size.Y, screen.Z);
    }

    /// <summary>The point at a distance (z) along the view behind a point of the screen.</summary>
    public Vector3 ScreenToWorld(Vector3 screen)
    {
        float scale = 1 / Look().ScaleAt(screen.Z);
        var seen = new Vector3((screen.X - Size.X / 2) * scale, (screen.Y - Size.Y / 2) * scale, screen.Z);
        return Transform.Position + Vector3.Transform(seen, Transform.Rotation);
    }

    /// <summary>
    /// Where the line of sight through a point of the screen meets the plane of all points with this z. See
    /// <see cref="Ray.OnPlane"/>.
    /// </summary>
    public Vector3 ScreenToPlane(Vector2 screen, float z = 0) => RayThrough(screen).OnPlane(z);

    public Ray RayThrough(Vector2 screen)
    {
        Vector3 near = ScreenToWorld(new Vector3(screen, 0.01f)), far = ScreenToWorld(new Vector3(screen, 1));
        return new Ray(flatHeight > 0 ? near : Transform.Position, Vector3.Normalize(far - near));
    }

    /// <summary>The nearest collider under a point of the screen whose layer is among these and among the camera's own.</summary>
    public MeshCollider? Pick(Vector2 screen, uint among = ALL_LAYERS) => MeshCollider.Hit(RayThrough(screen), layers & among);

    protected override void OnEnable()
    {
        ACTIVE.Add(this);
        if (!Pointers.Pickers.Contains(WorldPicker.INSTANCE))
            Pointers.Pickers.Add(WorldPicker.INSTANCE);
        WorldPainter.MarkChanged();
    }

    protected override void OnDisable()
    {
        ACTIVE.Remove(this);
        shake.Stop();
        WorldPainter.MarkChanged();
    }

    /// <summary>What the camera sees now.</summary>
    internal Projection Look() => Look(Size, Image is null ? ScreenScaler.Scale : 1);

    /// <summary>
    /// Moves the canvas as the shake has it now. The view itself holds still, so that the ground need not be painted anew;
    /// the picture is enlarged just enough that its edges stay out of sight.
    /// </summary>
    internal void ShakeCanvas(SKCanvas canvas)
    {
        if (!shake.IsOn)
            return;

        Vector2 middle = Size / 2;
        Vector3 turn = shake.Turn;
        float perDegree = Size.Y / fieldOfView;
        canvas.Translate(middle.X + turn.Y * perDegree, middle.Y + turn.X * perDegree);
        canvas.RotateDegrees(turn.Z);
        canvas.Scale(1 + shake.Strength * (perDegree + Space.ToRadians(0.5f) * MathF.Max(middle.X, middle.Y)) / MathF.Min(middle.X, middle.Y));
        canvas.Translate(-middle.X, -middle.Y);
    }

    internal static void Reset() => ACTIVE.Clear();

    private Projection Look(Vector2 size, float unitScale)
    {
        float focus = flatHeight > 0 ? size.Y / flatHeight : size.Y / 2 / MathF.Tan(Space.ToRadians(fieldOfView) / 2);
        return new Projection(Transform.Position, Transform.Rotation, focus, flatHeight > 0, size, unitScale);
    }
}

/// <summary>A line that begins somewhere and goes on for ever.</summary>
public readonly record struct Ray(Vector3 Origin, Vector3 Direction)
{
    /// <summary>
    /// Where the line, extended to both sides, meets the plane of all points with this z. If the line is parallel to the
    /// plane, its origin is moved there.
    /// </summary>
    public Vector3 OnPlane(float z)
    {
        float distance = Direction.Z == 0 ? 0 : (z - Origin.Z) / Direction.Z;
        return (Origin + Direction * distance) with { Z = z };
    }
}
