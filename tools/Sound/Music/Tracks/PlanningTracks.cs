/*
 * Writes three quiet scores for planning. Each method lays out its chords in rows, takes the
 * number of bars from the Harmony, and then adds figures, melodies and held strings by bar number.
 * The rows are the sections: where a new one starts, the figures change and another instrument
 * usually takes the melody. Inserting a bar in a row therefore means moving all entries after it.
 */
using static EmberAndOath.Sound.Instrument;

namespace EmberAndOath.Sound;

/// <summary>Quiet music for planning: a soft pulse, short phrases with long rests, and only the first four notes of the theme.</summary>
public static class PlanningTracks
{
    /// <summary>A map by candlelight: harp and clarinet, answered by a viola.</summary>
    public static Score Candlelight()
    {
        // Three rows of eight bars make 24, and the harp changes its figure at 8 and 16.
        var harmony = new Harmony("""
            Dm | Dm | Gm/D | Dm | Bb | F/A | Gm | Asus4 A |
            Dm | C | Bb | F/A | Gm | Dm/F | Bb | Asus4 A |
            F | C/E | Dm | Am | Bb | F/A | Gm7 | A
            """);
        var score = new Score(70, harmony.Bars) { Rubato = 0.09 };
        Part harp = score.Add(HARP, -25.5, roll: 0.02);
        harmony.Figure(harp, 0..8, "0! - 1 - 2 - 1 - | 0! - 1 - 3 - - -", 0.5, 0.42, 55, 70);
        harmony.Figure(harp, 8..16, "0! 1 2 - 3 - 2 1. | 0! - 2 1 3 - 2. -", 0.5, 0.43, 55, 70);
        harmony.Figure(harp, 16..24, "0! - 2 - 3 - 1. - | 0! 1 2 3 4 - - -", 0.5, 0.4, 55, 70);

        // Clarinet and viola take turns without overlapping: clarinet in bars 2 to 7, viola 8 to
        // 11, clarinet 12 to 15, viola 16 to 19 and clarinet 20 to 23.
        score.Add(CLARINET, -22)
            .Sing(2, "D4:1.5 E4:.5 G4 A4 | A4:3 - , | - D5 C5 Bb4 | C5:3 - , | - - G4 Bb4 | A4:2.5 -:1.5 ,", 0.5)
            .Sing(12, "- D4 G4 Bb4 | A4:3 - , | - F4 Bb4 D5 | D5:2 C#5:1.5 -:.5 ,", 0.55)
            .Sing(20, "D5:2 Bb4:2 | C5:3 - , | Bb4:1.5 A4:.5 G4 F4 | E4:3 - ,", 0.5);
        score.Add(VIOLA, -21.5)
            .Sing(8, "F4:1.5 G4:.5 A4 D4 | E4:3 - , | D4:1.5 C4:.5 Bb3 D4 | C4:3 - ,", 0.5)
            .Sing(16, "A4:1.5 G4:.5 F4 C4 | E4:3 - , | F4:1.5 E4:.5 D4 A3 | C4:3 - ,", 0.55);

        Part strings = score.Add(STRINGS, -28);
        harmony.Hold(strings, 4..8, 50, 65, 3, 0.34);
        harmony.Hold(strings, 10..24, 50, 65, 3, 0.38);
        harmony.Figure(score.Add(BASSES, -27), 0..24, "b _ _ _", 1, 0.42);
        Part heart = score.Add(GREAT_DRUM, -33);
        // Every second bar from 8 to 22 gets a pair of strokes half a beat apart, the second
        // softer, like a heartbeat. Strike counts in beats, hence bar * 4: bar 8 gives beats 32
        // and 32.5.
        for (int bar = 8; bar < 24; bar += 2)
            heart.Strike(bar * 4, 1, 41, 0.35).Strike(bar * 4 + 0.5, 1, 41, 0.22);
        return score;
    }

    /// <summary>Counting the pieces: a bassoon over plucked strings.</summary>
    public static Score Counting()
    {
        // Four rows of eight bars make 32. The melody goes from bassoon to flute at bar 8, to
        // cello at 16 and back to the bassoon at 24.
        var harmony = new Harmony("""
            Gm | Gm | Cm | Gm | Eb | Bb/D | Cm | D |
            Gm | F | Eb | Bb/D | Cm | Gm/Bb | Cm | Dsus4 D |
            Bb | F/A | Gm | Dm | Eb | Bb/D | Cm | D |
            Gm | F/A | Bb | Eb | Cm | Gm/D | D7 | Gm
            """);
        var score = new Score(88, harmony.Bars) { Rubato = 0.04 };
        Part plucked = score.Add(PLUCKED, -24.5);
        harmony.Figure(plucked, 0..8, "b! - 12 - f - 12. - | b! - 12 - - f 2. -", 0.5, 0.5, 55, 70);
        harmony.Figure(plucked, 8..16, "b! - 12 - f - 02 1. | b! - 12 - f 0 1 2.", 0.5, 0.52, 55, 70);
        // The plucked strings play less in bars 16 to 23, because the dulcimer runs in steady half
        // beats there.
        harmony.Figure(plucked, 16..24, "b! - - 1 2 - 3. -", 0.5, 0.48, 55, 70);
        harmony.Figure(plucked, 24..32, "b! - 12 - f - 02 1. | b! - 12 - f 0 1 2.", 0.5, 0.52, 55, 70);
        Part dulcimer = score.Add(DULCIMER, -29, roll: 0.01);
        harmony.Figure(dulcimer, 8..16, "- - - 3 - 4 3. -", 0.5, 0.4, 62, 77);
        harmony.Figure(dulcimer, 16..24, "0! 1 2 3 2 1 2 1.", 0.5, 0.42, 62, 77);

        score.Add(BASSOON, -21)
            .Sing(2, """
                - G3:.5 A3:.5 C4 Eb4 | D4:2.5 -:1.5 , | - Bb3:.5 C4:.5 Eb4 G4 | F4:2 D4:1.5 -:.5 , |
                Eb4:1.5 D4:.5 C4 Eb4 | D4:2.5 -:1.5 ,
                """, 0.55)
            .Sing(24, """
                G3:1.5 A3:.5 Bb3 D4 | C4:1.5 Bb3:.5 A3:1.5 -:.5 , | Bb3:1.5 C4:.5 D4 F4 | G4:3 - , |
                Eb4:1.5 D4:.5 C4 G3 | Bb3:2 G3:1.5 -:.5 , | A3:1.5 Bb3:.5 C4 A3 | G3:2.5 -:1.5 ,
                """, 0.6);
        // The second entry is only two bars long, an echo in bars 28 and 29 over the bassoon's
        // last phrase.
        score.Add(FLUTE, -22.5)
            .Sing(8, """
                D5:1.5 C5:.5 Bb4 G4 | A4:2.5 -:1.5 , | G4:1.5 A4:.5 Bb4 Eb5 | D5:2.5 -:1.5 , |
                C5:1.5 Bb4:.5 G4 Eb4 | D4:2.5 -:1.5 , | Eb4 F4 G4 C5 | A4:2.5 -:1.5 ,
                """, 0.5)
            .Sing(28, "- - C5 D5 | Bb4:2.5 -:1.5 ,", 0.4);
        score.Add(CELLO, -21.5)
            .Sing(16, "D4:3 F4 | C4:3 - , | Bb3:3 D4 | A3:3 - , | G3:2 Bb3 Eb4 | D4:2.5 -:1.5 , | C4:2 Eb4 C4 | A3:3 - ,", 0.52);
        Part strings = score.Add(STRINGS, -28.5);
        // Three calls rather than one, because the strength changes and bars 24 to 27 stay without
        // held strings.
        harmony.Hold(strings, 8..16, 55, 69, 3, 0.33);
        harmony.Hold(strings, 16..24, 55, 69, 3, 0.4);
        harmony.Hold(strings, 28..32, 55, 69, 3, 0.34);
        return score;
    }

    /// <summary>Before dawn: a distant piano, a cello and a choir. It opens a match and its last round.</summary>
    public static Score BeforeDawn()
    {
        // Rows of 8, 8 and 4 bars make 20, which is 80 beats or about 80 seconds at 60 a minute.
        // The last row returns to the opening chords.
        var harmony = new Harmony("""
            Dsus2 | Bbmaj7 | F | C | Dm | Bbmaj7 | Gm7 | Asus4 A |
            Bb | C | Am | Dm | Bb | F/A | Gm | Asus4 A |
            Dsus2 | Bbmaj7 | Gm7 | Dm
            """);
        var score = new Score(60, harmony.Bars) { Rubato = 0.14 };
        Part piano = score.Add(PIANO, -24.5);
        harmony.Figure(piano, 0..8, "b! - 1 - 2 - 4. - | b! - 2 - 1 - - -", 0.5, 0.44, 53, 69);
        harmony.Figure(piano, 8..16, "b! f 0 1 2 3 2 1. | b! f 1 2 4 - 3 2.", 0.5, 0.36, 53, 69);
        harmony.Figure(piano, 16..20, "b! - 1 - 2 - - -", 0.5, 0.42, 53, 69);
        // The cello rests in bars 0 and 1 and again in 16 and 17, where the opening chords come
        // back and the piano is left in front.
        score.Add(CELLO, -20.5)
            .Sing(2, "- - F3 A3 | G3:3 - ,", 0.52)
            .Sing(4, "D3:1.5 E3:.5 F3 A3 | A3:2 F3:1.5 -:.5 , | G3:1.5 A3:.5 Bb3 D4 | D4:2 C#4:1.5 -:.5 ,", 0.55)
            .Sing(8, "D4:3 F4 | E4:3 - , | C4:3 E4 | D4:3 - , | Bb3:2 D4 F4 | F4:1.5 E4:.5 C4:1.5 -:.5 , | Bb3:1.5 A3:.5 G3 Bb3 | A3:3 - ,", 0.54)
            .Sing(18, "- - Bb3 G3 | A3:3 - ,", 0.5);
        // Enters only for the second half of the middle section, bars 12 to 15, in the gaps and
        // long notes of the cello.
        score.Add(FLUTE, -27).Sing(12, "- - D5 Bb4 | C5:3 - , | - - Bb4 D5 | D5:2 C#5:1.5 -:.5 ,", 0.42);
        Part choir = score.Add(CHOIR, -29);
        harmony.Hold(choir, 4..16, 57, 72, 3, 0.38);
        Part strings = score.Add(STRINGS, -28);
        // The strings sound throughout; the range is split only to make the middle section
        // slightly stronger.
        harmony.Hold(strings, 0..8, 50, 65, 3, 0.34);
        harmony.Hold(strings, 8..16, 50, 65, 3, 0.37);
        harmony.Hold(strings, 16..20, 50, 65, 3, 0.35);
        harmony.Figure(score.Add(BASSES, -27), 8..20, "b _ _ _", 1, 0.42);
        return score;
    }
}
