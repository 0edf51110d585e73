/*
 * Lists the matchmaking pictures as compositions of named icon shapes, each with its tones, its
 * offset from the middle and its size. Sprite.Of turns such pieces into a square sprite, so there
 * is no drawing code here.
 */
namespace EmberAndOath.Art;

/// <summary>The signs of the game modes, the seats of the queue, and what a match brings.</summary>
public static class MatchmakingPictures
{
    /// <summary>
    /// Side lengths in pixels. The sizes of the pieces are shares, so a sprite can move from one
    /// length to the other without new numbers for its pieces.
    /// </summary>
    private const int LARGE = 520, SMALL = 280;

    /// <summary>
    /// Queue_Bowl and Queue_Bowl_Cold have the same shape and the same size of 0.94 and differ in
    /// their tones alone. Change both together, or the bowl will jump when one replaces the other.
    /// </summary>
    [InAtlas("ui", "matchmaking")]
    public static IEnumerable<Sprite> All() =>
    [
        Sprite.Of("Mode_Duel", LARGE, new Piece("crossed-swords", Tones.Silver, Size: 0.9f)),
        Sprite.Of("Mode_Team", LARGE, Piece.Vellum("shaking-hands", 0, 0, 0.92)),
        Sprite.Of("Mode_Unlimited", LARGE, Piece.Brass("sands-of-time", 0, 0, 0.9)),
        Sprite.Of("Mode_Practice", SMALL, Piece.Ember("campfire", 0, 0, 0.88)),
        Sprite.Of("Mode_Friends", SMALL, Piece.Vellum("three-friends", 0, 0, 0.88)),
        Sprite.Of("Mode_Challenge", SMALL, Piece.Wax("castle-ruins", 0, 0, 0.88)),
        Sprite.Of("Mode_Skirmish", SMALL, Piece.Vellum("chess-knight", 0, 0, 0.88)),
        Sprite.Of("Queue_Helmet", LARGE, Piece.Brass("laurels", 0, 0, 0.86), Piece.Bone("visored-helm", 0, -0.02, 0.54)),
        Sprite.Of("Queue_Fire", LARGE, Piece.Vellum("fire-core", 0, 0.17, 0.52), Piece.Ember("flame", 0, 0, 0.8)),
        Sprite.Of("Queue_Bowl", LARGE, Piece.Brass("fire-bowl", 0, 0, 0.94)),
        Sprite.Of("Queue_Bowl_Cold", LARGE, new Piece("fire-bowl", Tones.Iron, Size: 0.94f)),
        Sprite.Of("Result_Trophy", SMALL, Piece.Brass("trophy-cup", 0, 0, 0.9)),
        Sprite.Of("Result_TokenMadness", SMALL, Piece.Ember("flame", 0, -0.04, 0.86), Piece.Wax("crossed-swords", 0, 0.14, 0.56)),
        Sprite.Of("Result_Experience", SMALL, Piece.Brass("rank-3", 0, 0, 0.88)),
        Sprite.Of("Result_Territories", SMALL, Piece.Vellum("treasure-map", 0, 0, 0.88)),
    ];
}
