namespace EmberAndOath.Sound;

/// <summary>
/// The chords of a piece, bar by bar (<c>Dm | Bb | Asus4 A</c>; those of one bar share it), and the ways to play them.
/// </summary>
public sealed class Harmony
{
    private const int LOWEST_BASS = 33;
    private readonly List<(double At, double Length, Chord Chord)> chords = [];
    private readonly int beatsPerBar;

    public Harmony(string text, int beatsPerBar = 4)
    {
        this.beatsPerBar = beatsPerBar;
        foreach ((int bar, string names) in text.Split('|').Index())
        {
            string[] inBar = names.Split((char[])[' ', '\n', '\r'], StringSplitOptions.RemoveEmptyEntries);
            double length = (double)beatsPerBar / inBar.Length;
            foreach ((int i, string name) in inBar.Index())
                chords.Add((bar * beatsPerBar + i * length, length, Chord.Read(name)));
        }
    }

    public int Bars => (int)Math.Round((chords[^1].At + chords[^1].Length) / beatsPerBar);

    /// <summary>Held voices. A voice that keeps its tone isn't played anew, at most for two bars.</summary>
    public void Hold(Part part, Range bars, int lowest, int highest, int voices, double strength)
    {
        int[][] spread = new VoiceLeading(lowest, highest, voices).Spread([.. chords.Select(one => one.Chord)]);
        (double from, double to) = Beats(bars);
        for (int voice = 0; voice < voices; voice++)
        {
            Note? held = null;
            for (int i = 0; i < chords.Count; i++)
            {
                (double at, double length, _) = chords[i];
                if (at < from || at >= to)
                    continue;
                if (held is { } same && same.Key == spread[i][voice] && same.Length + length <= 2 * beatsPerBar)
                {
                    held = same with { Length = same.Length + length };
                    continue;
                }
                if (held is { } done)
                    part.Notes.Add(done);
                held = new Note(at, length, spread[i][voice], strength);
            }
            if (held is { } last)
                part.Notes.Add(last);
        }
    }

    /// <summary>
    /// A repeated figure in equal steps. Each word is a step: digits are voices of the chord counted from below (further ones
    /// an octave higher), <c>b</c> its bass, <c>o</c> the bass an octave up, <c>f</c> the tone about a fifth above it,
    /// <c>-</c> a rest, <c>_</c> holds on, <c>!</c> is stronger and <c>.</c> softer.
    /// </summary>
    public void Figure(Part part, Range bars, string figure, double step, double strength, int lowest = 50, int highest = 67)
    {
        const int VOICES = 3;
        int[][] spread = new VoiceLeading(lowest, highest, VOICES).Spread([.. chords.Select(one => one.Chord)]);
        string[] words = figure.Split((char[])[' ', '|'], StringSplitOptions.RemoveEmptyEntries);
        (double from, double to) = Beats(bars);
        for (int i = 0; from + i * step < to - 0.001; i++)
        {
            double at = from + i * step;
            int chord = chords.FindLastIndex(one => one.At <= at + 0.001);
            int spoken = i;
            // What is held when the chord changes changes with it.
            while (words[spoken % words.Length] == "_" && spoken > 0 && chords[chord].At > at - 0.001)
                spoken--;
            string word = words[spoken % words.Length];
            if (word is "-" or "_")
                continue;
            double end = chords[chord].At + chords[chord].Length;
            int steps = 1;
            while (words[(i + steps) % words.Length] == "_" && at + steps * step < end - 0.001)
                steps++;
            double length = part.Instrument.Rings ? Math.Max(end - at, step) : steps * step * (steps == 1 && step <= 0.5 ? 0.7 : 0.97);
            double accent = word.Contains('!') ? 1.22 : word.Contains('.') ? 0.75 : 1;
            foreach (char sign in word.Trim('!', '.'))
                part.Strike(at, length, KeyOf(sign, spread[chord], chords[chord].Chord), Math.Min(1, strength * accent));
        }
    }

    private static int KeyOf(char sign, int[] voices, Chord chord)
    {
        int bass = LOWEST_BASS + (chord.Bass - LOWEST_BASS % 12 + 12) % 12;
        return sign switch
        {
            'b' => bass,
            'o' => bass + 12,
            'f' => Enumerable.Range(bass + 5, 5).Where(key => chord.Tones.Contains(key % 12)).MinBy(key => Math.Abs(key - bass - 7)),
            _ => voices[(sign - '0') % voices.Length] + 12 * ((sign - '0') / voices.Length),
        };
    }

    private (double From, double To) Beats(Range bars) =>
        (bars.Start.GetOffset(Bars) * beatsPerBar, bars.End.GetOffset(Bars) * beatsPerBar);
}
