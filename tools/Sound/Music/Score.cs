namespace EmberAndOath.Sound;

/// <summary>A piece: its parts, its pace, and whether it returns to its beginning or comes to an end.</summary>
public sealed class Score(double beatsPerMinute, int bars, int beatsPerBar = 4)
{
    public List<Part> Parts { get; } = [];
    public bool Loops { get; init; } = true;

    /// <summary>How far, in seconds, the pace leans forward in the middle of a phrase and back at its end.</summary>
    public double Rubato { get; init; }

    public int Bars => bars;
    public int BeatsPerBar => beatsPerBar;
    public double Seconds => bars * beatsPerBar * 60 / beatsPerMinute;

    public Part Add(Instrument instrument, double level, double roll = 0)
    {
        var part = new Part(instrument, level) { Roll = roll };
        Parts.Add(part);
        return part;
    }

    public double TimeOf(double beat)
    {
        double phrase = 4 * beatsPerBar;
        return beat * 60 / beatsPerMinute + Rubato * Math.Sin(2 * Math.PI * beat / phrase);
    }
}
