namespace EmberAndOath.Sound;

/// <summary>What one instrument plays in a piece, and how loud it is against the others, in LUFS.</summary>
public sealed class Part(Instrument instrument, double level)
{
    public Instrument Instrument => instrument;
    public double Level => level;
    public List<Note> Notes { get; } = [];

    /// <summary>Lets a played string fall behind the next by this many seconds, as a hand does on a harp.</summary>
    public double Roll { get; init; }

    /// <summary>Plays a written line from a bar on, higher or lower by a number of half tones.</summary>
    public Part Sing(int bar, string line, double strength = 0.6, int shift = 0, int beatsPerBar = 4)
    {
        Notes.AddRange(Line.Read(line, strength, beatsPerBar)
            .Select(note => note with { At = note.At + bar * beatsPerBar, Key = note.Key + shift }));
        return this;
    }

    public Part Strike(double at, double length, int key, double strength)
    {
        Notes.Add(new Note(at, length, key, strength));
        return this;
    }
}
