/*
 * Writes five battle scores. Each method builds a Harmony from chord names, makes a Score with the
 * same number of bars, and adds parts that get melodies through Sing and accompaniment through
 * Hold and Figure of the harmony. March and FirstBlood share the plan of WholeTheme, while Ride,
 * TheOath and Siege lay out their own bars. Sing, Hold, Figure and Beat are placed by bars counted
 * from 0, but Strike and Swell by beats, so moving a section means changing both kinds of number.
 */
using static EmberAndOath.Sound.Instrument;

namespace EmberAndOath.Sound;

/// <summary>
/// The theme at different speeds and with different instruments. These tracks aren't repeated, because battles are short: each
/// ends after about a minute.
/// </summary>
public static class BattleTracks
{
    /// <summary>
    /// Every score here takes this as its Loudness, and Report marks a file with LEVEL when it
    /// measures more than 0.7 away from it, so a new value calls for making the battle tracks
    /// again.
    /// </summary>
    private const double BELOW_EFFECTS = -22;
    /// <summary>
    /// SNARE and TIMPANI_D share the number 38, but one goes to a KIT part and the other to a
    /// TIMPANI part, so the constants can't be exchanged between parts.
    /// </summary>
    private const int SNARE = 38, BASS_DRUM = 36, CYMBAL = 57, LOW_SKIN = 41, HIGH_SKIN = 48, TIMPANI_D = 38, TIMPANI_A = 45;
    private const string ENTRY = "Dm | Dm", HOMECOMING = "Bb | C | Dm | Dm";
    /// <summary>
    /// Chords and call are both four bars long and belong together: the C#5 in the last bar is the
    /// third of the A chord.
    /// </summary>
    private const string CALLS = "Gm | Dm/F | Eb | A", TRUMPET_CALL = "G4:1.5 A4:.5 Bb4 D5 | D5:2.5 -:1.5 , | G4:1.5 A4:.5 Bb4 Eb5 | C#5:2.5 -:1.5 ,";
    /// <summary>
    /// Three bars, not four: sung from bar 11, it enters one bar after the call at bar 10 and still
    /// ends with it, as 11 + 3 = 14.
    /// </summary>
    private const string HORN_CALL = "D4:1.5 E4:.5 F4 A4 | G4:3 - , | E4:1.5 A4:2 -:.5 ,";
    /// <summary>
    /// Fits the four bars of HOMECOMING, as does the line above it; both close with 2.5 beats and a
    /// rest of 1.5, so the two voices stop together.
    /// </summary>
    private const string HOMECOMING_LINE = "D4:1.5 E4:.5 F4 Bb4 | G4:2 E4:2 | D4:4 | D4:2.5 -:1.5 ,";
    private const string HOMECOMING_ABOVE = "F4:2 Bb4 D5 | E5:2 C5:2 | A4:4 | A4:2.5 -:1.5 ,";

    /// <summary>The march: drums and low strings keep step, horns carry the theme, trumpets answer.</summary>
    public static Score March()
    {
        (Score score, Harmony harmony) = WholeTheme(102);
        foreach (Part low in LowStrings(score, -24))
        {
            harmony.Figure(low, 0..2, "o! o. o. o o. o. f o.", 0.5, 0.64);
            harmony.Figure(low, 2..10, "o! o. o. o o. o. f o.", 0.5, 0.5);
            harmony.Figure(low, 10..14, "o! - o. o - o. o -", 0.5, 0.52);
            // The two patterns take turns bar by bar, so bars 14 to 23 are five rounds. The figure
            // stops at bar 24 and leaves the last two bars of Dm to the held notes.
            harmony.Figure(low, 14..24, "o! o. o. o o. o. f o. | o! o. f o. o f o. o", 0.5, 0.56);
        }
        Part high = score.Add(STRINGS, -26.5);
        // No chord is held in bars 10 to 13, which keeps the calls of trumpet and horn in the
        // open.
        harmony.Hold(high, 6..10, 57, 72, 3, 0.45);
        harmony.Hold(high, 14..26, 57, 76, 4, 0.56);
        score.Add(HORN, -20.5).Sing(2, Theme.ASKED, 0.66).Sing(11, HORN_CALL, 0.64).Sing(14, Theme.ANSWERED_BELOW, 0.46)
            .Sing(22, HOMECOMING_LINE, 0.7);
        score.Add(TRUMPET, -20.5).Sing(10, TRUMPET_CALL, 0.6).Sing(14, Theme.ANSWERED, 0.64).Sing(22, HOMECOMING_ABOVE, 0.68);
        Part trombones = score.Add(TROMBONES, -25.5);
        harmony.Hold(trombones, 14..26, 45, 60, 3, 0.55);
        harmony.Figure(score.Add(BASSES, -25), 2..26, "b _ _ _", 1, 0.55);
        // Sixteen signs of 0.25 beats fill a bar of four, and so do the eight signs of 0.5 for the
        // bass drum; spaces only group them. The cymbal counts in beats: 56, 88 and 96 begin bars
        // 14, 22 and 24.
        score.Add(KIT, -27)
            .Beat(0..10, "X-.. x-.. X-.. x-x.", 0.25, SNARE, 0.4)
            .Beat(10..14, "X--- --.. x--- ....", 0.25, SNARE, 0.4)
            .Beat(14..24, "X-.. x.x. X-.. x.xx", 0.25, SNARE, 0.48)
            .Beat(2..24, "X--- x---", 0.5, BASS_DRUM, 0.6)
            .Strike(56, 4, CYMBAL, 0.5).Strike(88, 4, CYMBAL, 0.55).Strike(96, 4, CYMBAL, 0.7);
        // Each swell on A ends on the very beat where D is struck. If a section moves, the end of
        // the swell and the stroke have to move together.
        Begin(score.Add(TIMPANI, -26)).Swell(54, 56, TIMPANI_A, 0.6).Strike(56, 2, TIMPANI_D, 0.8)
            .Swell(94, 96, TIMPANI_A, 0.75).Strike(96, 6, TIMPANI_D, 0.95);
        return score;
    }

    /// <summary>The ride: the theme in three, light on its feet, over plucked strings and a dulcimer.</summary>
    public static Score Ride()
    {
        // Harmony, Score, Sing and Beat must each be told of the three beats. Other tracks leave
        // that argument out, so the compiler wouldn't report a call here that forgot it.
        const int THREE = 3;
        // One bar of the theme in four becomes two bars in three: D4:1.5 E4:.5 F4 A4 turns into
        // D4:2 E4 | F4 A4:2. The eight bars are thus sixteen, sung in bars 4 to 19.
        const string ASKED = """
            D4:2 E4 | F4 A4:2 | G4:2 F4 | D4:3 , | F4:2 G4 | A4 C5:2 | Bb4 A4:2 | G4:3 , |
            D5:2 C5 | Bb4 F4:2 | G4:2 A4 | Bb4 G4:2 | A4:2 G4 | F4 D4:2 | E4:3 | E4:2 - ,
            """;
        const string ANSWERED = """
            D4:2 E4 | F4 A4:2 | G4:2 F4 | D4:3 , | F4:2 G4 | A4 C5:2 | D5 C5:2 | C5:3 , |
            D5:2 C5 | Bb4:2 Bb4 | Bb4:2 A4 | G4 F4:2 | E4:2 F4 | G4 E4:2 | D4:3 | D4:2 - ,
            """;
        // The rows hold 20, 16 and 12 bars, 48 in all: four of entry, ASKED from bar 4, ANSWERED
        // from bar 20 and the close from bar 36. The entries of the parts rely on these starts.
        var harmony = new Harmony("""
            Dm | Dm | Dm | Dm | Dm | Dm | Bb | Bb | F | F | C | C | Bb | Bb | Gm | Gm | Dm/A | Dm/A | Asus4 | A |
            Dm | Dm | Bb | Bb | F | F | C | C | Bb | Bb | Gm | Gm | A7 | A7 | Dm | Dm |
            Bb | Bb | F/A | F/A | Gm | Gm | A | A | Bb | C | Dm | Dm
            """, THREE);
        // 48 bars of three are 144 beats, about 58 seconds at 148 a minute. With Loops off, Report
        // doesn't compare the length of the file with that of the score.
        var score = new Score(148, harmony.Bars, THREE) { Loops = false, Loudness = BELOW_EFFECTS, Ending = 0.5 };
        harmony.Figure(score.Add(PLUCKED, -24.5), 0..46, "o! - 12 - 12. -", 0.5, 0.55, 55, 70);
        Part dulcimer = score.Add(DULCIMER, -27);
        harmony.Figure(dulcimer, 2..20, "0! - 1 2 1. -", 0.5, 0.45, 62, 77);
        harmony.Figure(dulcimer, 20..46, "0! 1. 2 3 2 1.", 0.5, 0.5, 62, 77);
        score.Add(CLARINET, -22).Sing(4, ASKED, 0.6, beatsPerBar: THREE);
        // Raised by 12 semitones, the flute doubles the oboe an octave higher.
        score.Add(FLUTE, -24).Sing(20, ANSWERED, 0.62, 12, THREE);
        score.Add(OBOE, -23).Sing(20, ANSWERED, 0.66, beatsPerBar: THREE);
        score.Add(VIOLIN, -22).Sing(36, """
            F5:2 D5 | Bb4 D5:2 | C5:2 A4 | F4 A4:2 |
            Bb4:2 D5 | G5 D5:2 | C#5:2 E5 | A5:3 , |
            D5 F5:2 | E5 G5:2 | A5:3 | A5:2 - ,
            """, 0.72, beatsPerBar: THREE);
        score.Add(HORN, -23).Sing(20, """
            F4:3 | D4:3 | D4:3 | F4:3 , |
            A4:3 | F4:3 | E4:3 | G4:3 , |
            F4:3 | D4:3 | D4:3 | Bb3:3 |
            C#4:3 | E4:3 | F4:3 | F4:2 - ,
            """, 0.5, beatsPerBar: THREE)
            .Sing(36, """
                D4:2 F4 | Bb4:3 | A4:2 F4 | C4:3 , |
                D4:2 G4 | Bb4:3 | A4:3 | E4:3 , |
                F4:3 | G4:3 | F4:3 | D4:2 - ,
                """, 0.68, beatsPerBar: THREE);
        Part strings = score.Add(STRINGS, -26);
        harmony.Hold(strings, 12..48, 55, 72, 4, 0.5);
        harmony.Figure(score.Add(BASSES, -26), 12..48, "b _ _", 1, 0.52);
        // Beat 138 is 46 times 3, the start of the two closing bars of Dm, so the pattern ends
        // there and a single stroke remains.
        score.Add(GREAT_DRUM, -25)
            .Beat(4..20, "X--- .-", 0.5, LOW_SKIN, 0.45, THREE)
            .Beat(20..46, "X-.- x.", 0.5, LOW_SKIN, 0.55, THREE).Strike(138, 4, LOW_SKIN, 0.95);
        // The default beat of 4 would fall inside a bar of three, so the first stroke is put on
        // beat 6, where bar 2 begins, after a swell from beat 3.
        Begin(score.Add(TIMPANI, -27), 2 * THREE).Swell(57, 60, TIMPANI_A, 0.6).Strike(60, 3, TIMPANI_D, 0.75)
            .Swell(135, 138, TIMPANI_A, 0.8).Strike(138, 6, TIMPANI_D, 0.95);
        return score;
    }

    /// <summary>First blood: begins almost as quietly as a planning track, and adds instruments on the way.</summary>
    public static Score FirstBlood()
    {
        (Score score, Harmony harmony) = WholeTheme(98);
        Part plucked = score.Add(PLUCKED, -24);
        harmony.Figure(plucked, 0..2, "o! 0. 1 0 2 0. 1 f", 0.5, 0.62, 55, 70);
        harmony.Figure(plucked, 2..10, "o! - 1 0. 2 0. 1 f. | o! - 1 0. 2 - 1 0.", 0.5, 0.5, 55, 70);
        harmony.Figure(plucked, 10..24, "o! 0. 1 0 2 0. 1 f | o! 0. 2 1 0 2. 1 0", 0.5, 0.55, 55, 70);
        // The cello has ASKED an octave down, then leaves the melody to violin and flute at bar 14
        // and takes the second voice.
        score.Add(CELLO, -21).Sing(2, Theme.ASKED, 0.64, -12).Sing(14, Theme.ANSWERED_BELOW, 0.5);
        score.Add(VIOLIN, -20.5).Sing(14, Theme.ANSWERED, 0.66).Sing(22, HOMECOMING_ABOVE, 0.7);
        score.Add(FLUTE, -24).Sing(14, Theme.ANSWERED, 0.6, 12).Sing(22, HOMECOMING_ABOVE, 0.62, 12);
        // The four entries must not overlap within the part: they fill bars 6 to 9, 11 to 13, 18
        // to 21 and 22 to 25.
        score.Add(HORN, -22).Sing(6, "- F4 Bb4:2 | - D4 G4:2 , | - F4 A4:2 | G4:2 E4:1.5 -:.5 ,", 0.46).Sing(11, HORN_CALL, 0.62)
            .Sing(18, "F4:3 D4 | D4:3 - , | C#4:2 E4:2 | F4:3 - ,", 0.55).Sing(22, HOMECOMING_LINE, 0.7);
        // The trumpet's call from March fits here too, because both scores have the same chords in
        // bars 10 to 13.
        score.Add(CLARINET, -22).Sing(10, TRUMPET_CALL, 0.6);
        Part strings = score.Add(STRINGS, -26.5);
        harmony.Hold(strings, 6..14, 55, 70, 3, 0.42);
        harmony.Hold(strings, 14..26, 55, 74, 4, 0.55);
        harmony.Figure(score.Add(BASSES, -26), 6..26, "b _ _ _", 1, 0.5);
        score.Add(GREAT_DRUM, -24.5)
            .Beat(0..2, "X--- --x- --x- x-x-", 0.25, LOW_SKIN, 0.55)
            .Beat(2..6, "X--- ---- --.- x---", 0.25, LOW_SKIN, 0.4)
            .Beat(6..14, "X--- --x- --.- x-x-", 0.25, LOW_SKIN, 0.46)
            .Beat(14..24, "X--x --x- X-.- x-x.", 0.25, LOW_SKIN, 0.56)
            .Beat(14..24, "---- x--- ---- x-.x", 0.25, HIGH_SKIN, 0.48).Strike(96, 4, LOW_SKIN, 0.95);
        Begin(score.Add(TIMPANI, -26)).Swell(54, 56, TIMPANI_A, 0.55).Strike(56, 2, TIMPANI_D, 0.7)
            .Swell(94, 96, TIMPANI_A, 0.75).Strike(96, 6, TIMPANI_D, 0.9);
        return score;
    }

    /// <summary>The last round: slow and broad, with all instruments, and the only track that ends in the major.</summary>
    public static Score TheOath()
    {
        // 2 + 8 + 8 + 4 bars make 22, with no calls between question and answer. The ending is
        // spelt out because HOMECOMING closes on Dm, not on D.
        var harmony = new Harmony(string.Join(" | ", ENTRY, Theme.ASKED_CHORDS, Theme.ANSWERED_CHORDS, "Bb | C | D | D"));
        var score = new Score(80, harmony.Bars) { Loops = false, Loudness = BELOW_EFFECTS, Rubato = 0.05, Ending = 0.9 };
        foreach (Part low in LowStrings(score, -25))
        {
            harmony.Figure(low, 0..10, "o! o. f. o o. o. f o.", 0.5, 0.5);
            harmony.Figure(low, 10..20, "o! o. o f. o o. f o.", 0.5, 0.6);
        }
        score.Add(TROMBONES, -23).Sing(2, Theme.ASKED, 0.62, -12).Sing(10, Theme.ANSWERED_BELOW, 0.66);
        score.Add(HORN, -20.5).Sing(2, Theme.ASKED, 0.66).Sing(10, Theme.ANSWERED, 0.74).Sing(18, """
            D4:1.5 E4:.5 F4 Bb4 | G4:2 A4:2 | A4:4 | A4:3 - ,
            """, 0.78);
        // Joins the horn in unison for the second half of the answer, bars 14 to 17. The F#5 at
        // the end is the major third of D; the horn has only A4 there.
        score.Add(TRUMPET, -24).Sing(14, """
            D5:1.5 C5:.5 Bb4 A4 | Bb4:1.5 A4:.5 G4 F4 | E4:1.5 F4:.5 G4 E4 | D4:3 - , |
            F4:2 Bb4 D5 | E5:2 E5:2 | F#5:4 | F#5:3 - ,
            """, 0.7);
        Part choir = score.Add(CHOIR, -26);
        harmony.Hold(choir, 6..10, 57, 72, 3, 0.5);
        harmony.Hold(choir, 10..22, 57, 76, 4, 0.66);
        Part strings = score.Add(STRINGS, -26);
        harmony.Hold(strings, 2..10, 55, 72, 4, 0.5);
        harmony.Hold(strings, 10..22, 60, 79, 4, 0.66);
        harmony.Figure(score.Add(BASSES, -24), 0..22, "b _ _ _", 1, 0.6);
        score.Add(GREAT_DRUM, -23)
            .Beat(0..10, "X--- ---- x--- --x-", 0.25, LOW_SKIN, 0.55)
            .Beat(10..20, "X--- x-x- X--- x-xx", 0.25, LOW_SKIN, 0.66).Strike(80, 4, LOW_SKIN, 1);
        score.Add(KIT, -29).Strike(8, 4, CYMBAL, 0.45).Strike(40, 4, CYMBAL, 0.6).Strike(72, 4, CYMBAL, 0.6).Strike(80, 4, CYMBAL, 0.8);
        // The last swell takes four beats, 76 to 80, twice as long as the two before it, and leads
        // into bar 20, the first on D.
        Begin(score.Add(TIMPANI, -25)).Swell(6, 8, TIMPANI_A, 0.5).Strike(8, 2, TIMPANI_D, 0.7).Swell(38, 40, TIMPANI_A, 0.7)
            .Strike(40, 2, TIMPANI_D, 0.85).Swell(76, 80, TIMPANI_A, 0.85).Strike(80, 8, TIMPANI_D, 1);
        return score;
    }

    /// <summary>The siege: low and slow. Pieces of the theme are heard before the whole.</summary>
    public static Score Siege()
    {
        // Eight bars of opening, eight of answer and six of close make 22. The theme is therefore
        // whole from bar 8, beat 32, and the final Dm comes at bar 20, beat 80.
        var harmony = new Harmony("Dm | Dm | Gm/D | Dm | Gm/D | Dm | Eb | A | " + Theme.ANSWERED_CHORDS + " | Gm | Eb | A7 | A7 | Dm | Dm");
        var score = new Score(90, harmony.Bars) { Loops = false, Loudness = BELOW_EFFECTS, Ending = 0.5 };
        foreach (Part low in LowStrings(score, -24))
        {
            harmony.Figure(low, 0..1, "o! - o. o. - o. o -", 0.5, 0.6);
            harmony.Figure(low, 1..8, "o! - o. o. - o. o -", 0.5, 0.45);
            harmony.Figure(low, 8..20, "o! o. o. f o. o. f o.", 0.5, 0.56);
        }
        // Seven bars from bar 1 end just before the answer, and the bassoon is silent from then
        // on.
        score.Add(BASSOON, -22).Sing(1, "D3:1.5 E3:.5 F3 A3 | G3:3 - , | - - A3 F3 | D3:3 - , | D3:1.5 E3:.5 F3 A3 | Bb3:3 - , | A3:3 - ,", 0.58);
        score.Add(CELLO, -22.5).Sing(4, "- - Bb3 D4 | A3:3 - , | - - G3 Bb3 | C#4:3 - ,", 0.55).Sing(8, Theme.ANSWERED_BELOW, 0.62);
        score.Add(HORN, -21).Sing(8, Theme.ANSWERED, 0.7).Sing(16, """
            D4:1.5 Eb4:.5 G4 Bb4 | Bb4:2 G4:2 , | A4:1.5 G4:.5 E4 C#4 | E4:4 |
            D4:4 | D4:2.5 -:1.5 ,
            """, 0.72);
        // The first four bars double the second half of the horn's answer; from bar 16 the violin
        // has a line of its own above the horn.
        score.Add(VIOLIN, -22).Sing(12, """
            D5:1.5 C5:.5 Bb4 A4 | Bb4:1.5 A4:.5 G4 F4 | E4:1.5 F4:.5 G4 E4 | D4:3 - , |
            G4:2 Bb4 D5 | Eb5:3 - , | C#5:2 E5:2 | G5:2 E5:2 |
            F5:4 | F5:2.5 -:1.5 ,
            """, 0.66, 0);
        Part strings = score.Add(STRINGS, -26);
        harmony.Hold(strings, 2..8, 50, 65, 3, 0.36);
        harmony.Hold(strings, 8..22, 55, 72, 4, 0.58);
        Part trombones = score.Add(TROMBONES, -26);
        harmony.Hold(trombones, 12..22, 45, 60, 3, 0.55);
        harmony.Figure(score.Add(BASSES, -25), 0..22, "b _ _ _", 1, 0.5);
        score.Add(GREAT_DRUM, -24)
            .Beat(0..8, "X-x- ---- ---- .-x-", 0.25, LOW_SKIN, 0.42)
            .Beat(8..20, "X-x- --x- X--- x-x.", 0.25, LOW_SKIN, 0.6).Strike(80, 4, LOW_SKIN, 0.95);
        Begin(score.Add(TIMPANI, -26)).Swell(29, 32, TIMPANI_A, 0.7).Strike(32, 2, TIMPANI_D, 0.85)
            .Swell(74, 80, TIMPANI_A, 0.8).Strike(80, 6, TIMPANI_D, 0.95);
        return score;
    }

    // The track is faded in over half a second, which would swallow a stroke on its first beat.
    private static Part Begin(Part timpani, int beat = 4) =>
        timpani.Swell(beat - 3, beat, TIMPANI_A, 0.7).Strike(beat, 2, TIMPANI_D, 0.9);

    // A bow alone is too soft for quick notes, a plucked string too dry.
    private static Part[] LowStrings(Score score, double level) => [score.Add(SHORT_STRINGS, level), score.Add(PLUCKED, level - 1)];

    /// <summary>
    /// The shared plan has 2 + 8 + 4 + 8 + 4 = 26 bars: ASKED from bar 2, the calls from 10,
    /// ANSWERED from 14 and HOMECOMING from 22. March and FirstBlood write these starts out as
    /// numbers, so making one section longer shifts every later entry in both.
    /// </summary>
    private static (Score Score, Harmony Harmony) WholeTheme(double beatsPerMinute)
    {
        // The sections neither begin nor end with a bar line, so Join has to supply the one
        // between them.
        var harmony = new Harmony(string.Join(" | ", ENTRY, Theme.ASKED_CHORDS, CALLS, Theme.ANSWERED_CHORDS, HOMECOMING));
        return (new Score(beatsPerMinute, harmony.Bars) { Loops = false, Loudness = BELOW_EFFECTS, Ending = 0.5 }, harmony);
    }
}
