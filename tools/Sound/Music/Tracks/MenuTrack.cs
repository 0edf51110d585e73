using static EmberAndOath.Sound.Instrument;

namespace EmberAndOath.Sound;

/// <summary>An evening by the fire: a guitar and a cello alone, then the others join, one song long.</summary>
public static class MenuTrack
{
    public static Score Write()
    {
        var harmony = new Harmony(string.Join(" | ", Theme.ASKED_CHORDS, Theme.ANSWERED_CHORDS, Theme.WANDERING_CHORDS, Theme.ANSWERED_CHORDS));
        var score = new Score(72, harmony.Bars) { Rubato = 0.11 };

        Part guitar = score.Add(GUITAR, -25, roll: 0.012);
        harmony.Figure(guitar, 0..8, "o! - 0 1 2 - 1 0.", 0.5, 0.42);
        harmony.Figure(guitar, 8..16, "o! 0 1 2 3 2 1 0.", 0.5, 0.42);
        harmony.Figure(guitar, 24..30, "o! 0 1 2 3 2 1 0.", 0.5, 0.45);
        harmony.Figure(guitar, 30..32, "o! - 0 - 1 - 2. -", 0.5, 0.38);

        Part harp = score.Add(HARP, -28, roll: 0.03);
        harmony.Figure(harp, 16..24, "0! 1 2 3 4 3 2 1.", 0.5, 0.4, 57, 72);
        harmony.Figure(harp, 24..31, "b034 - - - - - 45. -", 0.5, 0.42, 57, 72);

        score.Add(CELLO, -22).Sing(0, Theme.ASKED, 0.6, -12).Sing(16, Theme.WANDERING_BELOW, 0.5);
        score.Add(CLARINET, -23).Sing(8, Theme.ANSWERED, 0.55);
        score.Add(OBOE, -23.5).Sing(16, Theme.WANDERING, 0.55);
        score.Add(VIOLIN, -24).Sing(24, Theme.ANSWERED, 0.62, 12);
        score.Add(FLUTE, -26).Sing(24, Theme.ANSWERED, 0.5, 12);
        score.Add(HORN, -25).Sing(8, Theme.ANSWERED_BELOW, 0.42).Sing(24, Theme.ANSWERED_BELOW, 0.52);

        Part strings = score.Add(STRINGS, -27);
        harmony.Hold(strings, 4..8, 53, 69, 3, 0.36);
        harmony.Hold(strings, 8..16, 53, 69, 3, 0.42);
        harmony.Hold(strings, 16..24, 53, 69, 3, 0.42);
        harmony.Hold(strings, 24..32, 53, 72, 4, 0.5);
        Part basses = score.Add(BASSES, -27);
        harmony.Figure(basses, 8..31, "b _ _ _", 1, 0.45);

        score.Add(TIMPANI, -34).Strike(92, 1, 45, 0.25).Strike(94, 1, 45, 0.35).Strike(95, 1, 45, 0.4).Strike(96, 4, 38, 0.5).Strike(112, 4, 38, 0.4);
        return score;
    }
}
