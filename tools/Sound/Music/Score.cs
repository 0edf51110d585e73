namespace EmberAndOath.Sound;

/// <summary>A piece: its parts, its pace, and whether it returns to its beginning or comes to an end.</summary>
public sealed class Score(double beatsPerMinute, int bars, int beatsPerBar = 4)
{
    public List<Part> Parts { get; } = [];
    public bool Loops { get; init; } = true;

    /// <summary>In LUFS. Lower where effects must be heard over it.</summary>
    public double Loudness { get; init; } = -18;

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

    /// <summary>How many seconds the two bars before the last chord take longer than others.</summary>
    public double Ending { get; init; }

    public double TimeOf(double beat)
    {
        double phrase = 4 * beatsPerBar;
        return beat * 60 / beatsPerMinute + Rubato * Math.Sin(2 * Math.PI * beat / phrase) + Broadening(beat);
    }

    private double Broadening(double beat)
    {
        double share = Math.Clamp((beat / beatsPerBar - (bars - 4)) / 2, 0, 1);
        return Ending * share * share;
    }
}
