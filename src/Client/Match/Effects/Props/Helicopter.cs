/*
 * Flies a picture with a troop chip from this object's place to Target. One routine drives the
 * picture, its trail and the chip from the same share of 2.5 seconds, and the body and the trail
 * both use PlaceAt, so the trail lies on the flown path.
 */
using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>A helicopter that carries troops from its place to a target and then leaves. Destroys itself.</summary>
public sealed class Helicopter : Prop
{
    private const float SECONDS = 2.5f, LEAVES = 0.42f, ARRIVES = 0.66f, SIZE = 300, HOVER = 170, CHIP = 88;

    public required Vector3 Target { get; init; }

    public required int Troops { get; init; }

    protected override void Build()
    {
        SpriteRenderer body = AddPicture(CardType.AIR_TRANSPORT.GetSprite(), SIZE, AIR);
        float facing = Target.X < Transform.Position.X ? -1 : 1;
        body.IsFlipped = facing < 0;
        Canvas load = AddChip(body.SceneObject, Troops, CHIP, AIR + 1);
        load.Transform.LocalPosition = new Vector3(facing * 16, -SIZE * 0.26f, 0);
        var trail = new Trail { Path = PlaceAt, Color = OwnerColor };
        AddPart("Trail", trail);
        StartRoutine(Routines.Over(SECONDS, share =>
        {
            // The flight lies between shares 0.42 and 0.66, that is from 1.05 to 1.65 seconds; the
            // rest is for coming and leaving.
            float way = Curve.Smooth.Evaluate((share - LEAVES) / (ARRIVES - LEAVES));
            // This is 1 at both ends and 0 in the middle; at a share of 0.25 it is 0.0625, which
            // lifts the body by 12.5 units.
            float high = MathF.Pow(2 * MathF.Abs(share - 0.5f), 4);
            Pose(body, default, Presence(share), -facing * 60 * way * (1 - way));
            // Must follow Pose, which has just reset the position to zero.
            body.Transform.LocalPosition = PlaceAt(way) + new Vector3(0, 200 * high + 8 * MathF.Sin(share * 22), 0);
            trail.Show(0, way, Math.Clamp((1 - share) * 4 - 0.3f, 0, 1));
            load.Active = share is > LEAVES - 0.12f and < ARRIVES + 0.1f;
        }));
        EndAfter(SECONDS);
    }

    private Vector3 PlaceAt(float share) => Transform.ToLocal(Target) * share + new Vector3(0, HOVER, 0);
}
