/*
 * Combines a flash, a jolting crosshair and a cap that flies off, over a scatter of splinters. One
 * routine poses the three pictures.
 */
using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>A sniper's shot: the crosshair jumps, and the general's cap flies off. Destroys itself.</summary>
public sealed class SniperShot : Prop
{
    private const float SECONDS = 1.1f;

    protected override void Build()
    {
        AddParticles(Scatter(Artwork.MapPiece("Piece_Splinter"), 14, (40, 70), (400, 900), Palette.WAX.Bright)).Rotation = (0, 360);
        SpriteRenderer flash = AddPicture(Artwork.MapPiece("Blast_Inner"), 260, AIR - 1), sights = AddPicture("Crosshair", 330, AIR);
        SpriteRenderer cap = AddPicture("Cap", 130, AIR + 1);
        flash.Color = Palette.EMBER.Light;
        StartRoutine(Routines.Over(SECONDS, share =>
        {
            // Starting at 0.2 skips most of the curve's growth, so the flash is almost full at
            // once and gone after 0.22 seconds.
            Pose(flash, default, PUFF.Evaluate(0.2f + share * 4));
            Pose(sights, new Vector2(0, 60 * Motion.ThereAndBack.Evaluate(share * 4)), Presence(share, 0.05f, 0.2f));
            // The cap's height peaks near 163 units at a share of 0.425 and falls below its start
            // after 0.85.
            Pose(cap, new Vector2(330 * share, 900 * share * (0.85f - share)), Presence(share), -500 * share);
        }));
        EndAfter(SECONDS);
    }
}
