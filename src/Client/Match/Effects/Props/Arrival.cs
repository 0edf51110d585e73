using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>Something arrives on a territory: a wave in its player's colour, dust, and perhaps a picture. Destroys itself.</summary>
public sealed class Arrival : Prop
{
    public Sprite? Picture { get; init; }

    /// <summary>How often the picture is shown. A single one stands in the middle, several spread out around it.</summary>
    public int Count { get; init; } = 1;

    protected override void Build()
    {
        AddRing(OwnerColor, 620, 0.6f);
        AddParticles(Scatter(Artwork.MapPiece("Blast_Smoke"), 9, (50, 90), (380, 560), Palette.VELLUM_DARK)).SortingOrder = GROUND;
        EndAfter(1.1f);
        if (Picture is null)
            return;

        SpriteRenderer[] copies = [.. Enumerable.Range(0, Count).Select(_ => AddPicture(Picture, Count == 1 ? 250 : 135, AIR))];
        StartRoutine(Routines.Over(1, share =>
        {
            float distance = Count == 1 ? 0 : 165 * Motion.Landing.Evaluate(share * 4);
            for (int i = 0; i < Count; i++)
            {
                (float up, float right) = MathF.SinCos(MathF.Tau * i / Count);
                Pose(copies[i], new Vector2(right, up) * distance, Presence(share, 0.2f, 0.2f));
            }
        }));
    }
}
