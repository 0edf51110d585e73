/*
 * Lists the mission pictures and the large siege poster as compositions of icon shapes, which
 * Sprite.Of turns into square sprites; each piece has its own tones, offset and size.
 */
namespace EmberAndOath.Art;

/// <summary>The missions that no card stands for, the slots without a mission, and the challenge.</summary>
public static class MissionPictures
{
    private const int SIZE = 460, POSTER = 1000;

    /// <summary>
    /// In every piece the offset plus half the size stays below 0.5, which keeps it within the
    /// picture. The tank of the siege comes closest, with 0.29 + 0.2 = 0.49 downwards.
    /// </summary>
    [InAtlas("ui", "missions")]
    public static IEnumerable<Sprite> All() =>
    [
        Sprite.Of("Mission_Battle", SIZE, Piece.Vellum("crossed-swords", 0, 0, 0.84)),
        Sprite.Of("Mission_Team", SIZE, Piece.Brass("brodie-helmet", 0.17, -0.1, 0.58), Piece.Vellum("brodie-helmet", -0.13, 0.1, 0.66)),
        Sprite.Of("Mission_Victory", SIZE, Piece.Brass("laurels-trophy", 0, 0, 0.88)),
        Sprite.Of("Mission_Continent", SIZE, Piece.Vellum("treasure-map", -0.08, 0.04, 0.76), Piece.Wax("flying-flag", 0.16, -0.1, 0.62)),
        Sprite.Of("Mission_Waiting", SIZE, Piece.Brass("sands-of-time", 0, 0, 0.88)),
        Sprite.Of("Mission_Vip", SIZE, Piece.Brass("crown", 0, 0, 0.88)),
        Sprite.Of("Challenge_Siege", POSTER,
            Piece.Ember("flame", -0.27, -0.1, 0.34), Piece.Ember("flame", 0.29, -0.04, 0.28), Piece.Vellum("castle-ruins", 0, -0.08, 0.7),
            Piece.Bone("battle-tank", -0.27, 0.29, 0.4), Piece.Bone("field-gun", 0.27, 0.3, 0.36) with { Mirrored = true }),
    ];
}
