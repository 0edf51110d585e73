/*
 * Picks an award's picture by its type, so that awards of the same kind share one.
 */
using static EmberAndOath.Rules.AwardType;

namespace EmberAndOath.Client;

/// <summary>The pictures of awards on a profile.</summary>
public static class AwardTypeExtensions
{
    extension(AwardType type)
    {
        // The ranges follow the numeric order of AwardType, so a constant moved or inserted there
        // can change pictures.
        public Sprite? GetSprite() => type switch
        {
            SEASON or CLAN_SEASON => Artwork.Picture("Trophy"),
            TOURNAMENT => Artwork.Picture("Cup_EO"),
            TOURNAMENT_2V2 or (>= ELIMINATION_2V2 and <= ELIMINATION_3V3_PRO) => Artwork.Picture("Cup_2v2"),
            >= ELIMINATION_1V1 and <= ELIMINATION_1V1_NOOBS => Artwork.Picture("Cup_1v1"),
            MAX_CARDS or MAX_CARDS_DRAFT => Artwork.Picture("MaxCards"),
            _ => null,
        };
    }
}
