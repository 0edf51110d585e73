/*
 * Shows a trembling tower while a second routine sends out rings one after another. Build starts
 * both and sets the end.
 */
using System.Collections;
using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>A radio tower that sends waves in its player's colour over a territory. Destroys itself.</summary>
public sealed class RadioTower : Prop
{
    private const float SECONDS = 2, WAVES = 5;

    protected override void Build()
    {
        SpriteRenderer tower = AddPicture(CardType.COMMS_HACK.GetSprite(), 280, AIR);
        var stand = new Vector2(0, Math.Clamp(Room.Top - 150, 0, 170));
        StartRoutine(Routines.Over(SECONDS, share => Pose(tower, stand, Presence(share), 3 * MathF.Sin(share * 70))));
        StartRoutine(Send());
        // The fifth ring starts after 1.2 seconds and lasts 0.9, so it outlives SECONDS by 0.1 and
        // needs the extra time.
        EndAfter(SECONDS + 0.3f);
    }

    private IEnumerator Send()
    {
        for (int i = 0; i < WAVES; i++)
        {
            AddRing(OwnerColor, 760, 0.9f);
            yield return Wait.Seconds(0.3f);
        }
    }
}
