using static EmberAndOath.Rules.MissionType;

namespace EmberAndOath.Client;

/// <summary>The pictures of missions: that of the card that a mission is about, or else one for battles, victories or continents.</summary>
public static class MissionPictures
{
    public static (Sprite? Picture, StageTone Tone) Of(MissionType type) => type switch
    {
        PLAY_FFA or PLAY_4_FFA => (Artwork.Picture("Mission_Battle"), StageTone.WAX),
        PLAY_2V2 or PLAY_4_2V2 => (Artwork.Picture("Mission_Team"), StageTone.BLUE),
        WIN_FFA or WIN_4_FFA or WIN_2V2 or WIN_4_2V2 or WIN_MATCH_OUTSIDE_CLASSIC_WORLD => (Artwork.Picture("Mission_Victory"), StageTone.PLUM),
        _ when CardOf(type) is { } card => (card.GetSprite(), StageTone.TEAL),
        _ => (Artwork.Picture("Mission_Continent"), StageTone.EMBER),
    };

    // The name of a mission type contains the name of its card. If it contains two cards, the one that the player uses comes last.
    private static CardType? CardOf(MissionType type) => type == CANCEL_ATTACKS_WITH_FORCED_ALLIANCE
        ? CardType.FORCED_ALIANCE
        : Enum.GetValues<CardType>()
            .Where(card => card > CardType.UNSUPPORTED && $"{type}".Contains($"{card}"))
            .Select(card => (CardType?)card).MaxBy(card => $"{type}".IndexOf($"{card}", StringComparison.Ordinal));
}
