using System.Numerics;
using SkiaSharp;

namespace EmberAndOath.Engine;

/// <summary>
/// What a camera sees at one moment, as arithmetic: from places in the world to places in a picture, origin top left and
/// y down. Flat things are drawn through <see cref="OnPlane"/>, single points through <see cref="Project"/>.
/// </summary>
public readonly record struct Projection
{
    private readonly Matrix4x4 toCamera;
    private readonly float focus;
    private readonly bool isFlat;

    internal Projection(Vector3 position, Quaternion rotation, float focus, bool isFlat, Vector2 size, float unitScale)
    {
        toCamera = Matrix4x4.CreateTranslation(-position) * Matrix4x4.CreateFromQuaternion(Quaternion.Conjugate(rotation));
        this.focus = focus;
        this.isFlat = isFlat;
        Size = size;
        UnitScale = unitScale;
    }

    private Projection(in Projection whole, float share)
    {
        this = whole;
        focus *= share;
        Size *= share;
        UnitScale *= share;
    }

    /// <summary>Of the picture.</summary>
    public Vector2 Size { get; }

    /// <summary>How large a unit of the interface is in the picture, for widths that stay the same at every zoom.</summary>
    public float UnitScale { get; }

    /// <summary>Pixels of the screen for one unit of the picture.</summary>
    internal float PixelScale => ScreenScaler.Scale / UnitScale;

    /// <summary>The place in the picture, and as z the distance along the view; not above 0 behind the camera.</summary>
    public Vector3 Project(Vector3 world) => ToPicture(Vector3.Transform(world, toCamera));

    /// <summary>The same in a smaller picture.</summary>
    internal Projection Shrunk(float share) => new(this, share);

    /// <summary>From the world to the camera: x right, y up, z away.</summary>
    internal Matrix4x4 ToCamera => toCamera;

    internal Vector3 ToPicture(Vector3 seen)
    {
        float scale = isFlat ? focus : focus / MathF.Max(seen.Z, 1e-4f);
        return new Vector3(Size.X / 2 + seen.X * scale, Size.Y / 2 - seen.Y * scale, seen.Z);
    }

    /// <summary>How large a unit of the world is at a distance.</summary>
    public float ScaleAt(float distance) => isFlat ? focus : focus / MathF.Max(distance, 1e-4f);

    /// <summary>How far away an object's plane is in the middle of the picture.</summary>
    internal float DistanceOfPlane(in Matrix4x4 localToWorld)
    {
        Matrix4x4 m = localToWorld * toCamera;
        var across = new Vector3(m.M31, m.M32, m.M33);
        return MathF.Abs(across.Z) < 1e-6f ? m.Translation.Length() : Vector3.Dot(across, m.Translation) / across.Z;
    }

    /// <summary>Like <see cref="OnPlane"/>, for what faces the camera: upright, and as large as its place is seen.</summary>
    public SKMatrix Facing(in Matrix4x4 localToWorld)
    {
        Vector3 at = Project(localToWorld.Translation);
        float scale = ScaleAt(at.Z);
        return new SKMatrix(scale * localToWorld.M11, scale * localToWorld.M21, at.X,
            -scale * localToWorld.M12, -scale * localToWorld.M22, at.Y, 0, 0, 1);
    }

    /// <summary>The matrix for a canvas on which the x and y of an object's own plane are drawn, y up.</summary>
    public SKMatrix OnPlane(in Matrix4x4 localToWorld)
    {
        Matrix4x4 m = localToWorld * toCamera;
        float x = Size.X / 2, y = Size.Y / 2;
        if (isFlat)
            return new SKMatrix(focus * m.M11, focus * m.M21, x + focus * m.M41, -focus * m.M12, -focus * m.M22, y - focus * m.M42, 0, 0, 1);

        // A plane that isn't tilted has the same distance everywhere; divided by it, the matrix is one without perspective.
        const float HARDLY_TILTED = 1e-6f, USUAL_DISTANCE = 1000;
        bool isTilted = MathF.Abs(m.M13) > HARDLY_TILTED || MathF.Abs(m.M23) > HARDLY_TILTED;
        if (!isTilted && m.M43 <= 0)
            return SKMatrix.CreateScale(0, 0);

        float near = 1 / (isTilted ? USUAL_DISTANCE : m.M43), depthX = isTilted ? m.M13 : 0, depthY = isTilted ? m.M23 : 0;
        return new SKMatrix(
            (x * depthX + focus * m.M11) * near, (x * depthY + focus * m.M21) * near, (x * m.M43 + focus * m.M41) * near,
            (y * depthX - focus * m.M12) * near, (y * depthY - focus * m.M22) * near, (y * m.M43 - focus * m.M42) * near,
            depthX * near, depthY * near, isTilted ? m.M43 * near : 1);
    }
}
