/*
 * Writes the dance for the casual game as four sections of eight bars, starting at bars 0, 8, 16
 * and 24. Clarinet, flute and dulcimer pass the melody on, and the flute returns with the answer
 * at the end. The accompaniment thickens from guitar alone to plucked strings, drum and held
 * strings.
 */
using static EmberAndOath.Sound.Instrument;

namespace EmberAndOath.Sound;

/// <summary>The theme in the major, as a dance, for the casual game.</summary>
public static class CasualTrack
{
    /// <summary>
    /// Only six bars, and so are CHORDS: Write adds two more to each, which lead either to C as a
    /// question or to F as an answer.
    /// </summary>
    private const string TUNE = """
        F4:1.5 G4:.5 A4 C5 | Bb4:1.5 A4:.5 F4:1.5 -:.5 , | A4:1.5 Bb4:.5 C5 F5 | E5:.5 D5:.5 C5:2.5 -:.5 , |
        D5:1.5 C5:.5 Bb4 D5 | C5:1.5 Bb4:.5 A4 F4
        """;
    private const string CHORDS = "F | Bb | F/A | C | Bb | F/A";

    public static Score Write()
    {
        const string DANCE = """
            A4:.5 D5:.5 F5 E5:.5 D5:.5 A4 | C5:.5 A4:.5 E4 A4:1.5 -:.5 , | Bb4:.5 D5:.5 F5 D5:.5 C5:.5 Bb4 | A4:.5 Bb4:.5 C5 A4:1.5 -:.5 , |
            Bb4:.5 A4:.5 G4 Bb4 D5 | F5:.5 E5:.5 D5 A4:1.5 -:.5 , | D5:.5 C5:.5 Bb4 F4 Bb4 | C5:2.5 -:1.5 ,
            """;
        string asked = TUNE + " | G4:1.5 A4:.5 Bb4 G4 | C5:2.5 -:1.5 ,", answered = TUNE + " | G4:1.5 A4:.5 Bb4 E4 | F4:2.5 -:1.5 ,";
        // 6 + 2, 6 + 2, 8 and 6 + 2 bars make 32. The eight in the middle, from Dm to C, carry
        // DANCE.
        var harmony = new Harmony($"{CHORDS} | Gm | C | {CHORDS} | C7 | F | Dm | Am | Bb | F | Gm | Dm | Bb | C | {CHORDS} | C7 | F");
        var score = new Score(112, harmony.Bars);

        Part guitar = score.Add(GUITAR, -25, roll: 0.012);
        harmony.Figure(guitar, 0..16, "o! - 012 0. f - 012 1. | o! - 012 0. f 0 12 -", 0.5, 0.48, 53, 67);
        harmony.Figure(guitar, 16..24, "o! 0. 1 2 1. 2 1 0.", 0.5, 0.46, 53, 67);
        harmony.Figure(guitar, 24..32, "o! - 012 0. f - 012 1. | o! 0. 012 0. f 0 12 2.", 0.5, 0.5, 53, 67);
        harmony.Figure(score.Add(PLUCKED, -25), 8..32, "b! - f -", 1, 0.5);
        score.Add(CLARINET, -21.5).Sing(0, asked, 0.56);
        score.Add(FLUTE, -21.5).Sing(8, answered, 0.58).Sing(24, answered, 0.6);
        score.Add(DULCIMER, -23).Sing(16, DANCE, 0.56).Sing(24, answered, 0.42);
        score.Add(BASSOON, -25).Sing(8, "F3:3 C3 | D3:3 - , | C3:2 F3 A3 | G3:3 - , | F3:2 D3:2 | F3:2 C3:2 | Bb2:2 C3:2 | F3:2.5 -:1.5 ,", 0.5)
            .Sing(24, "F3:3 C3 | D3:3 - , | C3:2 F3 A3 | G3:3 - , | F3:2 D3:2 | F3:2 C3:2 | Bb2:2 C3:2 | F3:2.5 -:1.5 ,", 0.5);
        Part strings = score.Add(STRINGS, -28.5);
        harmony.Hold(strings, 16..32, 55, 70, 3, 0.4);
        // Eight signs of half a beat fill the bar; the odd space in the first pattern doesn't
        // count.
        score.Add(GREAT_DRUM, -30).Beat(8..16, "X-- . x-.-", 0.5, 48, 0.4).Beat(16..32, "X-.. x-x.", 0.5, 48, 0.45);
        return score;
    }
}
