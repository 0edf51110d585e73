/*
 * Lets souls drift upwards from one particle system, whose Stopped event destroys the object in
 * place of a fixed delay.
 */
using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>Souls that rise from a territory. Destroys itself.</summary>
public sealed class Souls : Prop
{
    protected override void Build()
    {
        // Two souls at once and five per second for two seconds make about twelve.
        ParticleSystem soulsParticleSystem = AddParticles(new ParticleSystem
        {
            Sprite = Artwork.MapPiece("Prop_Soul"), Duration = 2, Rate = 5, Bursts = [new Burst(0, 2)], Lifetime = (1, 1.4f), Radius = 170,
            Speed = (60, 140), Spread = 25, Gravity = new Vector3(0, 130, 0), Size = (80, 125), SizeCurve = PUFF, Rotation = (-14, 14),
            EndColor = WHITE.WithAlpha(0.5f), SortingOrder = AIR, PlaysAtOnce = true,
        });
        soulsParticleSystem.Stopped += SceneObject.Destroy;
    }
}
