/*
 * Turns a list of chords into keys for each voice. Spread goes through the chords in order, lets
 * Choices list every possible set of keys, and keeps the one that Cost rates lowest against the
 * set before. It never looks ahead or goes back, so an early choice shapes all later ones.
 */
namespace EmberAndOath.Sound;

/// <summary>
/// Spreads chords over voices the way a choir would sing them: every voice takes the nearest tone,
/// no two run in parallel fifths or octaves, and the tone that makes the chord what it is isn't left out.
/// </summary>
public sealed class VoiceLeading(int lowest, int highest, int voices)
{
    /// <summary>
    /// Penalties, not bans: a fault is still chosen when every alternative costs more.
    /// </summary>
    private const double PARALLEL = 14, NO_THIRD = 18, NO_COLOUR = 7, NO_FIFTH = 3, WIDE_GAP = 4, DOUBLED_THIRD = 4;

    public int[][] Spread(IReadOnlyList<Chord> chords)
    {
        var result = new int[chords.Count][];
        int[]? before = null;
        int bassBefore = 0;
        for (int i = 0; i < chords.Count; i++)
        {
            Chord chord = chords[i];
            int bass = 36 + chord.Bass;
            // MinBy gives null when Choices finds nothing, as when the range holds fewer chord
            // tones than there are voices.
            result[i] = Choices(chord, [], lowest).MinBy(keys => Cost(chord, keys, bass, before, bassBefore))
                ?? throw new InvalidOperationException("The range is too small for the chord");
            before = result[i];
            bassBefore = bass;
        }
        return result;
    }

    /// <summary>
    /// Keys rise strictly, since each voice starts one above the last, so no two voices share a
    /// key.
    /// </summary>
    private IEnumerable<int[]> Choices(Chord chord, int[] below, int from)
    {
        if (below.Length == voices)
            return [below];
        return Enumerable.Range(from, Math.Max(0, highest - from + 1))
            .Where(key => chord.Tones.Contains(key % 12))
            .SelectMany(key => Choices(chord, [.. below, key], key + 1));
    }

    private double Cost(Chord chord, int[] keys, int bass, int[]? before, int bassBefore)
    {
        int Count(int index) => keys.Count(key => key % 12 == chord.Tones[index]);
        double cost = Math.Abs(keys.Average() - (lowest + highest) / 2.0) * 0.35;
        if (chord.Tones.Length > 2)
            cost += Count(1) == 0 ? NO_THIRD : (Count(1) - 1) * DOUBLED_THIRD;
        if (chord.Tones.Length > 3 && Count(3) == 0)
            cost += NO_COLOUR;
        // In a chord of two tones the fifth is at index 1, otherwise at 2.
        if (Count(chord.Tones.Length > 2 ? 2 : 1) == 0)
            cost += NO_FIFTH;
        for (int i = 1; i < keys.Length; i++)
        {
            int gap = keys[i] - keys[i - 1];
            cost += gap > 9 ? WIDE_GAP : gap < 3 ? WIDE_GAP / 2 : 0;
        }
        if (before == null)
            return cost;

        int[] all = [bass, .. keys], allBefore = [bassBefore, .. before];
        for (int i = 1; i < all.Length; i++)
        {
            int step = Math.Abs(all[i] - allBefore[i]);
            // Leaps over four semitones count double: a step of 4 costs 4, a step of 5 costs 10.
            cost += step + (step > 4 ? step : 0);
            for (int j = 0; j < i; j++)
            {
                int interval = (all[i] - all[j]) % 12;
                bool moved = all[i] != allBefore[i];
                if (moved && interval is (0 or 7) && interval == (allBefore[i] - allBefore[j]) % 12 && all[j] != allBefore[j])
                    cost += PARALLEL;
            }
        }
        return cost;
    }
}
