/*
 * Thrusts an arm out of the ground amid a ring and flying bones, and lets its waving die down.
 * Build plays the one clip and schedules no end for the object.
 */
using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>An arm that breaks out of the ground and waves.</summary>
public sealed class SkeletonArm : Prop
{
    private const float SECONDS = 1.2f, SIZE = 330;

    protected override void Build()
    {
        SpriteRenderer arm = AddPicture("Arm", SIZE, GROUND + 1);
        arm.Pivot = new Vector2(0.5f, 0.12f);
        AddRing(OwnerColor, 620, 0.6f);
        AddParticles(Scatter(Artwork.MapPiece("Piece_Bone"), 9, (60, 90), (400, 760), Palette.VELLUM)).Spin = (-300, 300);
        AnimController clips = AddClips(("move", SECONDS, share =>
        {
            Pose(arm, new Vector2(0, 40), 1, 12 * MathF.Sin(share * 16) * (1 - share));
            // Must follow Pose, which sets an even scale; here just the height grows, over the
            // first 0.4 seconds.
            arm.Transform.LocalScale = new Vector3(1, Motion.Landing.Evaluate(share * 3), 1);
        }));
        clips.Play("move");
    }
}
