/*
 * Writes the menu music over five joined chord sections. The melody wanders from cello to
 * clarinet, oboe and finally violin with flute, while the horn or cello adds the second voice.
 * Guitar and harp share the accompaniment, the harp alone taking the figures of the middle part.
 */
using static EmberAndOath.Sound.Instrument;

namespace EmberAndOath.Sound;

/// <summary>Begins with a guitar alone. A cello plays the theme first, and then the others join.</summary>
public static class MenuTrack
{
    private const string EMBERS = "Dm | Bb/D | Dm | Asus4 A";

    public static Score Write()
    {
        // 4 + 8 + 8 + 8 + 8 bars make 36, so the melodies enter at bars 4, 12, 20 and 28. A longer
        // EMBERS would shift all of these.
        var harmony = new Harmony(string.Join(" | ", EMBERS, Theme.ASKED_CHORDS, Theme.ANSWERED_CHORDS,
            Theme.WANDERING_CHORDS, Theme.ANSWERED_CHORDS));
        var score = new Score(74, harmony.Bars) { Rubato = 0.11 };

        Part guitar = score.Add(GUITAR, -26.5, roll: 0.012);
        harmony.Figure(guitar, 0..4, "o! - 0 1 2 - - - | o - 0 2 1. - - -", 0.5, 0.46);
        harmony.Figure(guitar, 4..12, "o! - 0 1 2 - 1 0. | o! 0. 1 2 - 2. 1 -", 0.5, 0.42);
        harmony.Figure(guitar, 12..20, "o! 0 1 2 3 2 1 0. | o! - 1 2 3 - 2 1.", 0.5, 0.42);
        harmony.Figure(guitar, 28..34, "o! 0 1 2 3 2 1 0. | o! 1 0 2 1 3 2 1.", 0.5, 0.42);
        // Fewer notes, and softer, let the guitar thin out over the last two bars.
        harmony.Figure(guitar, 34..36, "o! - 0 - 1 - 2. -", 0.5, 0.38);
        Part harp = score.Add(HARP, -28.5, roll: 0.03);
        harmony.Figure(harp, 2..4, "- - - - 4. 5. 6. -", 0.5, 0.34, 57, 72);
        harmony.Figure(harp, 20..28, "0! 1 2 3 4 3 2 1. | 0! - 2 3 4 - 3. 2", 0.5, 0.4, 57, 72);
        harmony.Figure(harp, 28..35, "034 - - - - - 45. -", 0.5, 0.4, 57, 72);

        score.Add(CELLO, -22).Sing(4, Theme.ASKED, 0.56, -12).Sing(20, Theme.WANDERING_BELOW, 0.5);
        score.Add(CLARINET, -22).Sing(12, Theme.ANSWERED, 0.55);
        score.Add(OBOE, -22).Sing(20, Theme.WANDERING, 0.55);
        // The violin plays on its low strings, where it sounds warm, and the flute an octave higher.
        score.Add(VIOLIN, -20.5).Sing(28, Theme.ANSWERED, 0.64);
        score.Add(FLUTE, -25.5).Sing(28, Theme.ANSWERED, 0.5, 12);
        score.Add(HORN, -26).Sing(12, Theme.ANSWERED_BELOW, 0.44).Sing(28, Theme.ANSWERED_BELOW, 0.5);

        Part strings = score.Add(STRINGS, -28.5);
        harmony.Hold(strings, 8..12, 53, 67, 3, 0.38);
        harmony.Hold(strings, 12..28, 53, 67, 3, 0.42);
        harmony.Hold(strings, 28..36, 50, 67, 4, 0.46);
        harmony.Figure(score.Add(BASSES, -27.5), 12..35, "b _ _ _", 1, 0.45);
        // These are beats: 112 is bar 28, where the last answer begins, and 128 is bar 32, its
        // middle. Keys 45 and 38 are the A and D of the timpani in BattleTracks.
        score.Add(TIMPANI, -35).Swell(110, 112, 45, 0.4).Strike(112, 4, 38, 0.5).Strike(128, 4, 38, 0.4);
        return score;
    }
}
