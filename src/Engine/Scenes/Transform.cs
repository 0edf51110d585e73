/*
 * Stores position, rotation and scale relative to the parent and derives the world values from
 * them by going up through the parents. Just the world matrix is cached: it is built when first
 * read and dropped by ForgetWorld, for this object and those below it, when something changes.
 * World setters convert their value into the parent's space and then use the local setters, so
 * changes end in PlaceChanged. To keep an object in place under a new parent, RememberPlace has to
 * run before the change and ParentChanged after it.
 */
using System.Numerics;

namespace EmberAndOath.Engine;

/// <summary>Where an object is, how it is turned and how large, relative to its parent.</summary>
public class Transform
{
    private Vector3 localPosition;
    private Vector3 localScale = Vector3.One;
    private Quaternion localRotation = Quaternion.Identity;
    /// <summary>
    /// Null means that the angles must be worked out from localRotation; zero fits the identity it
    /// starts with.
    /// </summary>
    private Vector3? localEuler = Vector3.Zero;
    private Matrix4x4 localToWorld;
    /// <summary>
    /// If this is true it is true for the parent too, because building a matrix reads the parent's
    /// first. ForgetWorld relies on that.
    /// </summary>
    private bool worldIsKnown;

    public SceneObject SceneObject { get; internal set; } = null!;

    public Transform? Parent => SceneObject.Parent?.Transform;

    /// <summary>Grows when the place in the world changes after <see cref="LocalToWorld"/> was read, which is then out of date.</summary>
    public int Version { get; private set; }

    public virtual Vector3 LocalPosition
    {
        get => localPosition;
        set
        {
            if (localPosition == value)
                return;

            localPosition = value;
            PlaceChanged();
        }
    }

    public Vector3 LocalScale
    {
        get => localScale;
        set
        {
            if (localScale == value)
                return;

            localScale = value;
            PlaceChanged();
        }
    }

    public Quaternion LocalRotation
    {
        get => localRotation;
        set
        {
            if (localRotation == value)
                return;

            localRotation = value;
            // The old angles no longer fit; they are worked out again when next read.
            localEuler = null;
            PlaceChanged();
        }
    }

    /// <summary>Degrees about the three axes, read back from 0 to 360.</summary>
    public Vector3 LocalEuler
    {
        get => localEuler ??= Space.ToEuler(localRotation);
        set
        {
            // Wrapped before comparing, so -90 and 270 count as the same. The angles are kept as
            // given, since working them out from the rotation could yield other angles for the
            // same turn.
            var wrapped = new Vector3(Space.WrapDegrees(value.X), Space.WrapDegrees(value.Y), Space.WrapDegrees(value.Z));
            if (localEuler == wrapped)
                return;

            localRotation = Space.FromEuler(wrapped);
            localEuler = wrapped;
            PlaceChanged();
        }
    }

    public Vector3 Position
    {
        get => LocalToWorld.Translation;
        // The parent's matrix must have an inverse; otherwise ToLocal gives zero and the object
        // lands on the parent's origin.
        set => LocalPosition = Parent is { } parent ? parent.ToLocal(value) : value;
    }

    public Quaternion Rotation
    {
        // The right factor turns first: its own rotation, then the parent's. The setter puts the
        // parent's inverse in front to cancel it.
        get => Parent is { } parent ? parent.Rotation * localRotation : localRotation;
        set => LocalRotation = Parent is { } parent ? Quaternion.Inverse(parent.Rotation) * value : value;
    }

    public Vector3 Euler
    {
        get => Space.ToEuler(Rotation);
        set => Rotation = Space.FromEuler(value);
    }

    /// <summary>The scale with that of all parents.</summary>
    public Vector3 WorldScale => Parent is { } parent ? parent.WorldScale * localScale : localScale;

    public Vector3 Forward
    {
        get => Vector3.Transform(Vector3.UnitZ, Rotation);
        // Sets the whole rotation with y kept upwards, so an earlier roll is lost.
        set => Rotation = Space.LookAlong(value, Vector3.UnitY);
    }

    public Vector3 Right
    {
        get => Vector3.Transform(Vector3.UnitX, Rotation);
        set => Rotation = TurnTo(Vector3.UnitX, value);
    }

    public Vector3 Up
    {
        get => Vector3.Transform(Vector3.UnitY, Rotation);
        set => Rotation = TurnTo(Vector3.UnitY, value);
    }

    public Matrix4x4 LocalToWorld
    {
        get
        {
            if (!worldIsKnown)
            {
                // Vectors are rows here, so the left matrix acts first: into the parent's space,
                // then into the world.
                localToWorld = Parent is { } parent ? LocalMatrix * parent.LocalToWorld : LocalMatrix;
                worldIsKnown = true;
            }

            return localToWorld;
        }
    }

    public Matrix4x4 LocalMatrix
    {
        get
        {
            Matrix4x4 matrix = localRotation.IsIdentity ? Matrix4x4.Identity : Matrix4x4.CreateFromQuaternion(localRotation);
            // Flat things sometimes have a depth of 0, with which the matrix would have no inverse.
            Vector3 scale = localScale with { Z = localScale.Z == 0 ? 1 : localScale.Z };
            // Scale acts before rotation. The translation is set last, so neither of them alters
            // it.
            matrix = Matrix4x4.CreateScale(scale) * matrix;
            // Read through the virtual property, so a position that a subclass works out counts
            // here.
            matrix.Translation = LocalPosition;
            return matrix;
        }
    }

    public Vector3 ToWorld(Vector3 local) => Vector3.Transform(local, LocalToWorld);

    /// <summary>A point of the world as seen from here; the origin if this has no width or height.</summary>
    public Vector3 ToLocal(Vector3 world) =>
        Matrix4x4.Invert(LocalToWorld, out Matrix4x4 inverse) ? Vector3.Transform(world, inverse) : Vector3.Zero;

    /// <summary>Turns about its own axes.</summary>
    public void Turn(Vector3 degrees) => LocalRotation *= Space.FromEuler(degrees);

    internal readonly record struct WorldPlace(Vector3 Position, Quaternion Rotation, Vector3 Scale);

    internal WorldPlace RememberPlace() => new(Position, Rotation, WorldScale);

    /// <summary>
    /// Expects the new parent to be set already. A default place, with a scale of zero, means that
    /// none was remembered.
    /// </summary>
    internal virtual void ParentChanged(bool keepWorldPlace, WorldPlace place)
    {
        if (keepWorldPlace && place != default)
        {
            Vector3 parentScale = Parent?.WorldScale ?? Vector3.One;
            LocalScale = new Vector3(Share(place.Scale.X, parentScale.X), Share(place.Scale.Y, parentScale.Y), Share(place.Scale.Z, parentScale.Z));
            Rotation = place.Rotation;
            Position = place.Position;
        }

        // The setters return early if the local values happen to stay equal, but under another
        // parent the world matrix is out of date even so.
        ForgetWorld();

        // A world scale of 2 under a parent of 4 gives 0.5. Under a parent of 0 no factor could
        // restore it, so 1 is taken.
        static float Share(float scale, float parent) => parent == 0 ? 1 : scale / parent;
    }

    internal virtual void Dispose() { }

    /// <summary>
    /// An override must still get to ForgetWorld, or the old matrix stays in use.
    /// </summary>
    private protected virtual void PlaceChanged() => ForgetWorld();

    private protected void SetPlace(Vector3 position)
    {
        localPosition = position;
        PlaceChanged();
    }

    private protected void ForgetWorld()
    {
        // Nothing below can be known either, so the walk stops. Several changes without a read
        // between them cost one walk and raise Version once.
        if (!worldIsKnown)
            return;

        worldIsKnown = false;
        Version++;
        foreach (SceneObject child in SceneObject.Children)
            child.Transform.ForgetWorld();
    }

    private Quaternion TurnTo(Vector3 axis, Vector3 direction)
    {
        Vector3 wanted = Space.Normalize(direction);
        if (wanted == Vector3.Zero)
            return Rotation;

        float cosine = Vector3.Dot(axis, wanted);
        // For opposite directions the cross product vanishes and gives no axis. A half turn about
        // z serves both x and y, the axes passed in.
        if (cosine < -0.99999f)
            return Quaternion.CreateFromAxisAngle(Vector3.UnitZ, MathF.PI);

        Vector3 around = Vector3.Cross(axis, wanted);
        // This yields half the angle without trigonometry: x to y has cosine 0 and cross (0, 0,
        // 1), so (0, 0, 1, 1) normalized is 90 degrees about z.
        return Quaternion.Normalize(new Quaternion(around, 1 + cosine));
    }
}
