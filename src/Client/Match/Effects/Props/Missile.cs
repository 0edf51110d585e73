using System.Collections;
using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>A shell, rocket, bomb or kamikaze plane that flies to a point of the map. Destroys itself there.</summary>
public sealed class Missile : Prop
{
    private const float TRAIL = 0.7f, AFTERGLOW = 0.35f;

    /// <summary>Slow at first, and fastest when it hits.</summary>
    public static readonly Curve FALLING = new(new CurveKey(0, 0, 0.4f, 0.4f), new CurveKey(1, 1, 2, 2));

    /// <summary>For example "Shell", "Rocket" or "Bomb".</summary>
    public required string Picture { get; init; }

    public required Vector3 Target { get; init; }

    public required float Seconds { get; init; }

    public float Size { get; init; } = 150;

    /// <summary>How high it flies above the straight line, if the view has room for that.</summary>
    public float Height { get; init; }

    /// <summary>The flown share of the way over time; by default the speed is constant.</summary>
    public Curve Pace { get; init; } = Curve.Straight;

    protected override void Build() => StartRoutine(Fly());

    private IEnumerator Fly()
    {
        Vector3 way = Transform.ToLocal(Target);
        float height = Math.Clamp(Room.Top - Size / 3 - MathF.Max(way.Y, 0) / 2, 0, MathF.Min(Height, 100 + way.Length() / 2));
        // A steep arc also curves to the side, or the missile would fly back over its own trail.
        bool isSteep = Height > 0 && MathF.Abs(way.X) < MathF.Abs(way.Y) / 2;
        var top = new Vector3(isSteep ? MathF.CopySign(height / 2, way.X) : 0, height, 0);
        SpriteRenderer body = AddPicture(Picture, Size, AIR);
        var trail = new Trail { Path = PlaceAt, Color = OwnerColor, Width = Size / 7 };
        AddPart("Trail", trail);
        yield return Routines.Over(Seconds, time =>
        {
            float share = Pace.Evaluate(time);
            Vector3 place = PlaceAt(share), ahead = PlaceAt(share + 0.01f) - place;
            Pose(body, default, Motion.Landing.Evaluate(time / 0.15f), float.RadiansToDegrees(MathF.Atan2(ahead.Y, ahead.X)));
            body.Transform.LocalPosition = place;
            trail.Show(share - TRAIL, share);
        });
        body.enabled = false;
        yield return Routines.Over(AFTERGLOW, share => trail.Show(1 - TRAIL * (1 - share / 2), 1, 1 - share));
        SceneObject.Destroy();

        // Converts the target each time, because the player may zoom meanwhile.
        Vector3 PlaceAt(float share) => Transform.ToLocal(Target) * share + top * 4 * share * (1 - share);
    }
}
