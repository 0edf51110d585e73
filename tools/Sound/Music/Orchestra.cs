using System.Text;

namespace EmberAndOath.Sound;

/// <summary>
/// Plays a score: every part by a musician of its own, brought to its level, set into one hall and mixed.
/// What rings on after the last bar of a loop is laid over its first, so that there is no seam to be heard.
/// </summary>
public static class Orchestra
{
    private const double RING_SECONDS = 5;
    private const double KNEE = 0.55, CEILING = 0.84;
    private static readonly Room HALL = new(2.4, 1, 5600, 0.018);

    public static Stereo Play(Score score)
    {
        int length = Wave.Count(Musician.LEAD + score.Seconds + RING_SECONDS);
        Stereo near = Stereo.Silence(length), far = Stereo.Silence(length);
        foreach ((Part part, Stereo sound) in PlayParts(score))
        {
            near.Add(sound, 1 - 0.35 * part.Instrument.Distance);
            far.Add(sound, 0.55 * part.Instrument.Distance);
        }
        Stereo echo = HALL.Echo(far);
        echo.Add(near);
        Stereo whole = score.Loops ? Fold(echo, Wave.Count(score.Seconds)) : FromFirstSound(echo).Trim(1.5, 0.005);
        return Master(whole, score.Loudness);
    }

    /// <summary>Lists how loud each part is, for every four bars, to check the balance without listening.</summary>
    public static IEnumerable<string> Balance(Score score)
    {
        foreach ((Part part, Stereo sound) in PlayParts(score))
        {
            var line = new StringBuilder($"{part.Instrument.Name,-14}");
            for (int bar = 0; bar < score.Bars; bar += 4)
            {
                int from = Wave.Count(Musician.LEAD + score.TimeOf(bar * score.BeatsPerBar));
                int to = Wave.Count(Musician.LEAD + score.TimeOf(Math.Min(bar + 4, score.Bars) * score.BeatsPerBar));
                double loudness = Loudness.Of(sound.Each(channel => channel[Math.Min(from, channel.Length)..Math.Min(to, channel.Length)]));
                line.Append(loudness < -50 ? "    ." : $"{loudness,5:0}");
            }
            yield return line.ToString();
        }
    }

    private static (Part Part, Stereo Sound)[] PlayParts(Score score)
    {
        var numbered = score.Parts.Index().AsParallel().AsOrdered().WithDegreeOfParallelism(4);
        return [.. numbered.Select(one => (one.Item, Level(new Musician(score, one.Item, one.Index).Play(), one.Item.Level)))];
    }

    private static Stereo Level(Stereo sound, double loudness) => sound.Gain(Math.Pow(10, (loudness - Loudness.Of(sound)) / 20));

    private static Stereo FromFirstSound(Stereo sound)
    {
        double heard = sound.Peak * 0.004;
        int first = Enumerable.Range(0, sound.Length).First(i => Math.Abs(sound.Left[i]) > heard || Math.Abs(sound.Right[i]) > heard);
        return sound.Each(channel => channel[first..]);
    }

    private static Stereo Fold(Stereo sound, int length) => sound.Each(channel =>
    {
        var loop = new double[length];
        int lead = Wave.Count(Musician.LEAD);
        for (int i = 0; i < channel.Length; i++)
            loop[(i - lead + length) % length] += channel[i];
        return loop;
    });

    // Peaks are bent, not cut, and each sample by itself: a limiter that adapts over time would be heard where a loop begins again.
    private static Stereo Master(Stereo sound, double loudness)
    {
        Stereo levelled = sound;
        for (int pass = 0; pass < 2; pass++)
            levelled = Level(levelled, loudness).Each(channel => [.. channel.Select(Bend)]);
        return levelled;
    }

    private static double Bend(double sample)
    {
        double over = Math.Abs(sample) - KNEE;
        return over <= 0 ? sample : Math.Sign(sample) * (KNEE + (CEILING - KNEE) * Math.Tanh(over / (CEILING - KNEE)));
    }
}
