namespace EmberAndOath.Sound;

/// <summary>What one instrument plays in a piece, and how loud it is against the others, in LUFS.</summary>
public sealed class Part(Instrument instrument, double level)
{
    public Instrument Instrument => instrument;
    public double Level => level;
    public List<Note> Notes { get; } = [];

    /// <summary>Seconds between the tones of a chord, from the lowest to the highest, as on a harp.</summary>
    public double Roll { get; init; }

    /// <summary>Plays a written line from a bar on, higher or lower by a number of half tones.</summary>
    public Part Sing(int bar, string line, double strength = 0.6, int shift = 0, int beatsPerBar = 4)
    {
        Notes.AddRange(Line.Read(line, strength, beatsPerBar)
            .Select(note => note with { At = note.At + bar * beatsPerBar, Key = note.Key + shift }));
        return this;
    }

    /// <summary>Beats a rhythm on one key: <c>X</c> strong, <c>x</c> usual, <c>.</c> soft, <c>-</c> nothing.</summary>
    public Part Beat(Range bars, string rhythm, double step, int key, double strength, int beatsPerBar = 4)
    {
        string beats = rhythm.Replace(" ", "");
        double from = bars.Start.Value * beatsPerBar, to = bars.End.Value * beatsPerBar;
        for (int i = 0; from + i * step < to - 0.001; i++)
        {
            double accent = beats[i % beats.Length] switch { 'X' => 1.3, 'x' => 1, '.' => 0.6, _ => 0 };
            if (accent > 0)
                Strike(from + i * step, Math.Max(step, 0.5), key, Math.Min(1, strength * accent));
        }
        return this;
    }

    /// <summary>A roll that grows until the given beat.</summary>
    public Part Swell(double from, double to, int key, double strength)
    {
        const double STEP = 0.125;
        for (double at = from; at < to - 0.001; at += STEP)
            Strike(at, STEP, key, strength * (0.25 + 0.75 * Math.Pow((at - from) / (to - from), 1.5)));
        return this;
    }

    public Part Strike(double at, double length, int key, double strength)
    {
        Notes.Add(new Note(at, length, key, strength));
        return this;
    }
}
