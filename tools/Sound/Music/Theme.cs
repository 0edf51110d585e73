namespace EmberAndOath.Sound;

/// <summary>
/// The melody from which all music of the game is made. It begins with four rising notes: long, short, long, long.
/// ASKED ends on the fifth, ANSWERED on D, and WANDERING is the part in the major between them.
/// </summary>
public static class Theme
{
    public const string ASKED = """
        D4:1.5 E4:.5 F4 A4 | G4:1.5 F4:.5 D4:2 , | F4:1.5 G4:.5 A4 C5 | Bb4:.5 A4:.5 G4:3 , |
        D5:1.5 C5:.5 Bb4 F4 | G4:1.5 A4:.5 Bb4 G4 | A4:1.5 G4:.5 F4 D4 | E4:3 - ,
        """;
    public const string ASKED_CHORDS = "Dm | Bb | F | C | Bb | Gm | Dm/A | Asus4 A";

    public const string ANSWERED = """
        D4:1.5 E4:.5 F4 A4 | G4:1.5 F4:.5 D4:2 , | F4:1.5 G4:.5 A4 C5 | C5:.5 D5:.5 C5:3 , |
        D5:1.5 C5:.5 Bb4 A4 | Bb4:1.5 A4:.5 G4 F4 | E4:1.5 F4:.5 G4 E4 | D4:3 - ,
        """;
    public const string ANSWERED_CHORDS = "Dm | Bb | F | C | Bb Bb Bb F/A | Gm | A7 | Dm";

    /// <summary>A second voice for the answer: it moves where the theme rests.</summary>
    public const string ANSWERED_BELOW = """
        F3:4 | D3:2 F3 G3 , | A3:3 G3 | E3:2 G3 A3 , |
        F3:2 D3:2 | G3:2 Bb3:2 | C#3:2 E3 G3 | F3:3 - ,
        """;

    public const string WANDERING = """
        C5:3 A4 | G4:3 E4 , | F4:2 A4 D5 | D5:2 C5 Bb4 , |
        C5:3 A4 | Bb4:2 A4 G4 | G4:1.5 A4:.5 Bb4 D5 | D5:2 C#5:2 ,
        """;
    public const string WANDERING_CHORDS = "F | C/E | Dm | Bb Bb F/A Gm | F/A | Gm Gm F/A Gm/Bb | Gm | Asus4 A";

    public const string WANDERING_BELOW = """
        - F3 A3 C4 | G3:2 C4 G3 , | A3:2 F3 D3 | Bb3:2 A3 G3 , |
        - F3 A3 C4 | D4:2 C4 Bb3 | Bb3:2 G3:2 | A3:4 ,
        """;
}
