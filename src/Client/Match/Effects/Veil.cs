using System.Numerics;
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>Covers the map and its chips with a translucent colour, in which a soft round hole can be opened. Moves with the camera.</summary>
public sealed class Veil : CameraFollower
{
    private const float AHEAD = 50, EXTENT = 6;

    private static readonly Lazy<SKImage> HOLE = new(Paint);

    // One unit is the width of the hole. The mesh is larger than the texture, whose outermost pixels are continued.
    private readonly MeshRenderer cloth = new(new Material(Looks.PICTURE), BuildMesh())
    {
        SortingOrder = MapOrder.VEIL, FacesCamera = true, enabled = false,
    };
    private Vector3 middle;
    private float? radius;

    public SKColorF Color
    {
        get => cloth.Color;
        set
        {
            cloth.Color = value;
            cloth.enabled = value.Alpha > 0;
        }
    }

    /// <summary>Lies below the chips and figures, so that these keep their brightness.</summary>
    public void LieOnTheGround() => cloth.SortingOrder = MapOrder.FIGURES - 1;

    /// <param name="place">The middle of the hole on the map.</param>
    /// <param name="reach">The radius of the hole in units of the map.</param>
    public void Open(Vector3 place, float reach)
    {
        middle = place;
        radius = reach;
        Follow();
    }

    protected override void Awake()
    {
        cloth.Values.Texture = HOLE.Value;
        SceneObject.Add(cloth);
        base.Awake();
    }

    protected override void Follow()
    {
        if (CameraController?.Camera is not { } camera)
            return;

        Vector2 half = new Vector2(camera.Aspect, 1) * AHEAD * MathF.Tan(Space.ToRadians(camera.FieldOfView) / 2);
        var place = new Vector2(0, float.MaxValue);
        float size = half.Y;
        if (radius is { } reach && camera.WorldToView(middle) is { Z: > 0 } seen)
        {
            place = (2 * seen.AsVector2() - Vector2.One) * half;
            size = MathF.Max(reach * AHEAD / seen.Z, half.X / EXTENT * 1.2f);
        }

        // A hole that is closed or out of view is kept just beyond the edge. Further away, the mesh wouldn't cover the whole view.
        Vector2 limit = half + new Vector2(1.2f * size);
        Transform.Position = camera.Transform.ToWorld(new Vector3(Vector2.Clamp(place, -limit, limit), AHEAD));
        Transform.LocalScale = new Vector3(2 * size);
    }

    private static Mesh BuildMesh()
    {
        Mesh mesh = Mesh.GenerateQuad(2 * EXTENT, 2 * EXTENT);
        mesh.TexCoords = Array.ConvertAll(mesh.Positions, corner => new Vector2(corner.X + 0.5f, corner.Y + 0.5f));
        return mesh;
    }

    private static SKImage Paint()
    {
        const int SIZE = 128;
        SKColor white = SKColors.White;
        return RadialPicture.Paint(SIZE, SIZE / 2 - 2,
            [white.Fade(0), white.Fade(0.2f), white.Fade(0.85f), white], [0.45f, 0.6f, 0.85f, 1], isDithered: false);
    }
}
