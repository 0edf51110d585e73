/*
 * Layers a flash, two rings, dust, a turning fire and the rising cloud. Build starts them all; the
 * particles and rings run by themselves, while one routine poses the fire and the cloud until the
 * object ends.
 */
using System.Numerics;
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>A nuclear explosion: a flash, waves that spread over all neighbours, and the cloud. Destroys itself.</summary>
public sealed class MushroomCloud : Prop
{
    private const float SECONDS = 3.4f, SIZE = 620, REACH = 1700;

    protected override void Build()
    {
        AddParticles(new ParticleSystem
        {
            Bursts = [new Burst(0, 1)], Duration = 0.1f, Lifetime = 0.9f, Speed = 0, Size = 1.6f * REACH, IsLight = true, PlaysAtOnce = true,
            StartColor = Palette.EMBER.Light, EndColor = ((SKColorF)Palette.EMBER.Dark).WithAlpha(0), SortingOrder = AIR + 2,
        });
        AddRing(Palette.EMBER.Light, REACH, 1.2f);
        AddRing(Palette.EMBER.Base, REACH * 0.7f, 1.6f);
        ParticleSystem dust = Scatter(Artwork.MapPiece("Blast_Smoke"), 22, (130, 210), (700, 900), SMOKE);
        dust.Lifetime = (0.8f, 1.2f);
        dust.SortingOrder = GROUND + 1;
        AddParticles(dust);

        SpriteRenderer fire = AddPicture(Artwork.MapPiece("Blast_Outer"), SIZE, GROUND + 2);
        SpriteRenderer cloud = AddPicture(CardType.NUCLEAR_BOMB.GetSprite(), SIZE, AIR);
        fire.Color = Palette.EMBER.Base;
        // With the pivot near the lower edge, the cloud grows upwards from its foot.
        cloud.Pivot = new Vector2(0.5f, 0.1f);
        // Lowers the foot when there is little room above: a Room.Top of 400 gives 400 - 589 =
        // -189, and the limit is -372.
        var foot = new Vector2(0, Math.Clamp(Room.Top - SIZE * 0.95f, -SIZE * 0.6f, 0));
        StartRoutine(Routines.Over(SECONDS, share =>
        {
            Pose(fire, default, PUFF.Evaluate(share * 4), share * 60);
            // The first factor eases out to 1 at a share of 0.25, or 0.85 seconds; the second
            // keeps the cloud swelling slowly from 0.9 to 1.1.
            Pose(cloud, foot, (1 - MathF.Pow(1 - MathF.Min(share * 4, 1), 3)) * (0.9f + 0.2f * share));
            cloud.Color = ((SKColorF)SKColors.White.Mix((SKColor)SMOKE, share * share)).WithAlpha(MathF.Min(1, (1 - share) * 5));
        }));
        EndAfter(SECONDS);
    }
}
