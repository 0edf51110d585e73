/*
 * Drops Count parachutes from a plane, all driven by one clip. Build finds the plane's place in
 * local units and plays the clip, Fall gives each parachute its own delayed share of it, and the
 * clip's end destroys the object.
 */
using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>Parachutes in their player's colour that come down from a plane. Destroys itself when all have landed.</summary>
public sealed class Parachutists : Prop
{
    private const float SECONDS = 2, APART = 0.07f, SIZE = 200, SPREAD = 110;

    public required int Count { get; init; }

    /// <summary>The place of the plane.</summary>
    public required Vector3 From { get; init; }

    protected override void Build()
    {
        Vector3 door = Transform.ToLocal(From);
        SpriteRenderer[] parachutes = [.. Enumerable.Range(0, Count).Select(_ => AddPicture("Parachute", SIZE, AIR))];
        foreach (SpriteRenderer parachute in parachutes)
            parachute.Color = PaleOwnerColor;
        AnimController paratroopersAnimController = AddClips(("show", SECONDS, Fall));
        paratroopersAnimController.PlayAnimation("show", SceneObject.Destroy, animationFromCurrentState: false, disableOnFinish: false);

        void Fall(float all)
        {
            for (int i = 0; i < Count; i++)
            {
                // With three parachutes the divisor is 0.86: the first lands at 0.86, and the last
                // starts at 0.14 and lands at 1. The divisor stays positive up to a Count of 15.
                float share = Math.Clamp((all - i * APART) / (1 - (Count - 1) * APART), 0, 1);
                float swing = MathF.Sin(share * 9 + i * 2);
                // The sine is 0 at the door and about 0.52 on landing, so the parachutes fan out
                // and then draw together again.
                float aside = (i - (Count - 1) / 2f) * SPREAD * -MathF.Sign(door.X) * MathF.Sin(MathF.Sqrt(share) * 2.6f);
                var place = new Vector2(door.X * (1 - share) * (1 - share) + aside + 14 * swing, float.Lerp(door.Y, SIZE * 0.3f, share));
                Pose(parachutes[i], place, Presence(share, 0.2f, 0.08f), 13 * swing);
            }
        }
    }
}
