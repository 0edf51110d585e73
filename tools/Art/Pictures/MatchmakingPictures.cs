using SkiaSharp;

namespace EmberAndOath.Art;

/// <summary>The signs of the game modes, the seats of the queue, and what a match brings.</summary>
public static class MatchmakingPictures
{
    private const int LARGE = 520, SMALL = 280;

    [InAtlas("ui", "matchmaking")]
    public static IEnumerable<Sprite> All() =>
    [
        Of("Mode_Duel", LARGE, new Piece("crossed-swords", Tones.Silver, Size: 0.9f)),
        Of("Mode_Team", LARGE, Piece.Vellum("shaking-hands", 0, 0, 0.92)),
        Of("Mode_Unlimited", LARGE, Piece.Brass("sands-of-time", 0, 0, 0.9)),
        Of("Mode_Practice", SMALL, Piece.Ember("campfire", 0, 0, 0.88)),
        Of("Mode_Friends", SMALL, Piece.Vellum("three-friends", 0, 0, 0.88)),
        Of("Mode_Challenge", SMALL, Piece.Wax("castle-ruins", 0, 0, 0.88)),
        Of("Mode_Skirmish", SMALL, Piece.Vellum("chess-knight", 0, 0, 0.88)),
        Of("Queue_Helmet", LARGE, Piece.Brass("laurels", 0, 0, 0.86), Piece.Bone("visored-helm", 0, -0.02, 0.54)),
        Of("Queue_Fire", LARGE, Piece.Vellum("fire-core", 0, 0.17, 0.52), Piece.Ember("flame", 0, 0, 0.8)),
        Of("Queue_Bowl", LARGE, Piece.Brass("fire-bowl", 0, 0, 0.94)),
        Of("Queue_Bowl_Cold", LARGE, new Piece("fire-bowl", Tones.Iron, Size: 0.94f)),
        Of("Result_Trophy", SMALL, Piece.Brass("trophy-cup", 0, 0, 0.9)),
        Of("Result_TokenMadness", SMALL, Piece.Ember("flame", 0, -0.04, 0.86), Piece.Wax("crossed-swords", 0, 0.14, 0.56)),
        Of("Result_Experience", SMALL, Piece.Brass("rank-3", 0, 0, 0.88)),
        Of("Result_Territories", SMALL, Piece.Vellum("treasure-map", 0, 0, 0.88)),
    ];

    internal static Sprite Of(string name, int size, params Piece[] pieces) => new(name, size, size, canvas =>
    {
        foreach (Piece piece in pieces)
            piece.Draw(canvas, new SKPoint(size / 2f, size / 2f), size);
    });
}
