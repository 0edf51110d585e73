/*
 * Spreads a ring and smoke over the ground while a skull sways upwards. Build sets everything
 * going, and the object needs no further call before its delayed end.
 */
using System.Numerics;
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>Gas that spreads over a territory while a skull rises from it. Destroys itself.</summary>
public sealed class GasCloud : Prop
{
    private const float SECONDS = 2.6f, SKULL = 340;

    private static readonly SKColorF GAS = Palette.Rgb(0xB9DE5A), THIN = ((SKColorF)Palette.VERDIGRIS.Base).WithAlpha(0.5f);

    protected override void Build()
    {
        AddRing(GAS, 760, 0.7f);
        // Emission lasts 1.1 seconds and a particle at most 1.5, together the 2.6 of SECONDS, so
        // the last smoke is gone when the object ends.
        AddParticles(new ParticleSystem
        {
            Sprite = Artwork.MapPiece("Blast_Smoke"), Bursts = [new Burst(0, 10)], Rate = 12, Duration = 1.1f, Lifetime = (1.1f, 1.5f),
            Speed = (160, 420), Drag = 0.8f, Size = (130, 220), SizeCurve = PUFF, Rotation = (-20, 20), Spin = (-25, 25),
            StartColor = GAS, EndColor = THIN, SortingOrder = AIR - 1, PlaysAtOnce = true,
        });
        SpriteRenderer skull = AddPicture(CardType.CHEMICAL_WARFARE.GetSprite(), SKULL, AIR);
        StartRoutine(Routines.Over(SECONDS, share =>
            Pose(skull, new Vector2(16 * MathF.Sin(share * 9), 70 * share), Presence(share, 0.2f, 0.15f), 5 * MathF.Sin(share * 7))));
        EndAfter(SECONDS);
    }
}
