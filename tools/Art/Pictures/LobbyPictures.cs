namespace EmberAndOath.Art;

/// <summary>The contract for a new match, and the letter that invites a friend to it.</summary>
public static class LobbyPictures
{
    [InAtlas("ui", "lobbies")]
    public static IEnumerable<Sprite> All() =>
    [
        Sprite.Of("Lobby_Create", 820, Piece.Vellum("scroll-quill", 0, -0.02, 0.9), Piece.Wax("wax-seal", 0.28, 0.3, 0.34)),
        Sprite.Of("Lobby_Letter", 330, Piece.Vellum("envelope", 0, 0, 0.92), Piece.Wax("wax-seal", 0, 0.08, 0.34)),
    ];
}
