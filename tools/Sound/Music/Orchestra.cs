using System.Runtime.InteropServices;
using System.Text;

namespace EmberAndOath.Sound;

/// <summary>
/// Plays a score: every part by itself through fluidsynth, brought to its level, set into one hall and mixed.
/// What rings on after the last bar of a loop is laid over its first, so that there is no seam to be heard.
/// </summary>
public static class Orchestra
{
    private const string SOUND_SET = "/usr/share/sounds/sf2/FluidR3_GM.sf2";
    private const double LEAD = 0.25, RING_SECONDS = 5, SLUR = 0.03;
    private const double LOUDNESS = -18, KNEE = 0.55, CEILING = 0.84;
    private const double OWN_WIDTH = 0.5;   // the recordings are as wide as if one sat inside the instrument
    private static readonly Room HALL = new(2.4, 1, 5600, 0.018);

    public static Stereo Play(Score score, double loudness = LOUDNESS)
    {
        int length = Wave.Count(LEAD + score.Seconds + RING_SECONDS);
        Stereo near = Stereo.Silence(length), far = Stereo.Silence(length);
        foreach ((Part part, Stereo sound) in PlayParts(score))
        {
            near.Add(sound, 1 - 0.35 * part.Instrument.Distance);
            far.Add(sound, 0.55 * part.Instrument.Distance);
        }
        Stereo echo = HALL.Echo(far);
        echo.Add(near);
        Stereo whole = score.Loops ? Fold(echo, Wave.Count(score.Seconds)) : FromFirstSound(echo).Trim(1.5, 0.005);
        return Master(whole, loudness);
    }

    /// <summary>Tells how loud every part is in every four bars: what an ear would say about the balance, for those who can't listen.</summary>
    public static IEnumerable<string> Balance(Score score)
    {
        foreach ((Part part, Stereo sound) in PlayParts(score))
        {
            var line = new StringBuilder($"{part.Instrument.Name,-14}");
            for (int bar = 0; bar < score.Bars; bar += 4)
            {
                int from = Wave.Count(LEAD + score.TimeOf(bar * score.BeatsPerBar));
                int to = Wave.Count(LEAD + score.TimeOf(Math.Min(bar + 4, score.Bars) * score.BeatsPerBar));
                double loudness = Loudness.Of(sound.Each(channel => channel[Math.Min(from, channel.Length)..Math.Min(to, channel.Length)]));
                line.Append(loudness < -50 ? "    ." : $"{loudness,5:0}");
            }
            yield return line.ToString();
        }
    }

    private static (Part Part, Stereo Sound)[] PlayParts(Score score) => [.. score.Parts.Index().AsParallel().AsOrdered().WithDegreeOfParallelism(4).Select(numbered =>
    {
        Stereo sound = PlayAlone(score, numbered.Item, numbered.Index);
        return (numbered.Item, sound.Gain(Math.Pow(10, (numbered.Item.Level - Loudness.Of(sound)) / 20)));
    })];

    private static Stereo PlayAlone(Score score, Part part, int number)
    {
        // Numbered, so that two parts for the same instrument don't make the same small mistakes.
        var random = new Random(100 + number);
        var midi = new MidiFile(part.Instrument);
        IGrouping<double, Note>[] chords = [.. part.Notes.GroupBy(note => note.At).OrderBy(chord => chord.Key)];
        foreach ((int index, IGrouping<double, Note> chord) in chords.Index())
        {
            double late = Human(random) * 0.009;
            foreach ((int i, Note note) in chord.OrderBy(note => note.Key).Index())
            {
                double from = LEAD - part.Instrument.Speaks + score.TimeOf(note.At) + late + i * part.Roll + Human(random) * 0.003;
                // Held until the next one speaks; but a key must be let go before it is played again.
                double over = part.Instrument.Breathes && !IsRepeated(part, note) ? SLUR : -SLUR - part.Instrument.Speaks;
                double to = LEAD + score.TimeOf(note.At + note.Length) + over;
                midi.Play(Math.Max(0, from), Math.Max(from + 0.04, to), note.Key, (int)(18 + 104 * note.Strength + 4 * Human(random)));
            }
            if (part.Instrument.Breathes)
            {
                double end = chord.Key + chord.Max(note => note.Length);
                if (index + 1 < chords.Length)
                    end = Math.Min(end, chords[index + 1].Key);
                Breathe(midi, LEAD + score.TimeOf(chord.Key), LEAD + score.TimeOf(end));
            }
        }
        string path = Path.Combine(Path.GetTempPath(), $"ember-{Guid.NewGuid():N}");
        try
        {
            midi.Write(path + ".mid");
            Programs.Run("fluidsynth", "-ni", "-g", "0.4", "-R", "0", "-C", "0", "-r", Wave.RATE.ToString(),
                "-O", "float", "-T", "raw", "-F", path + ".raw", SOUND_SET, path + ".mid");
            return Read(path + ".raw").Each(channel => new Wave(channel).High(38).Low(part.Instrument.Brightness).Samples)
                .Narrow(OWN_WIDTH).Pan(part.Instrument.Place);
        }
        finally
        {
            File.Delete(path + ".mid");
            File.Delete(path + ".raw");
        }
    }

    // A long note opens and closes a little, as one that is bowed or blown does.
    private static void Breathe(MidiFile midi, double from, double to)
    {
        double depth = Math.Min(26, 14 * (to - from));
        for (double share = 0; share < 1; share += 0.1)
            midi.Express(from + share * (to - from), (int)(118 - depth + depth * Math.Sin(Math.PI * (0.18 + 0.72 * share))));
    }

    private static bool IsRepeated(Part part, Note note) =>
        part.Notes.Any(next => next.Key == note.Key && Math.Abs(next.At - note.At - note.Length) < 0.05);

    private static double Human(Random random) => random.NextDouble() + random.NextDouble() - 1;

    private static Stereo Read(string path)
    {
        ReadOnlySpan<float> samples = MemoryMarshal.Cast<byte, float>(File.ReadAllBytes(path));
        Stereo sound = Stereo.Silence(samples.Length / 2);
        for (int i = 0; i < sound.Length; i++)
        {
            sound.Left[i] = samples[2 * i];
            sound.Right[i] = samples[2 * i + 1];
        }
        return sound;
    }

    private static Stereo FromFirstSound(Stereo sound)
    {
        double heard = sound.Peak * 0.004;
        int first = Enumerable.Range(0, sound.Length).First(i => Math.Abs(sound.Left[i]) > heard || Math.Abs(sound.Right[i]) > heard);
        return sound.Each(channel => channel[first..]);
    }

    private static Stereo Fold(Stereo sound, int length) => sound.Each(channel =>
    {
        var loop = new double[length];
        int lead = Wave.Count(LEAD);
        for (int i = 0; i < channel.Length; i++)
            loop[(i - lead + length) % length] += channel[i];
        return loop;
    });

    // Peaks are bent, not cut, and sample by sample: a limiter that remembers would be heard at the seam.
    private static Stereo Master(Stereo sound, double loudness)
    {
        Stereo levelled = sound;
        for (int pass = 0; pass < 2; pass++)
            levelled = levelled.Gain(Math.Pow(10, (loudness - Loudness.Of(levelled)) / 20)).Each(channel => [.. channel.Select(Bend)]);
        return levelled;
    }

    private static double Bend(double sample)
    {
        double over = Math.Abs(sample) - KNEE;
        return over <= 0 ? sample : Math.Sign(sample) * (KNEE + (CEILING - KNEE) * Math.Tanh(over / (CEILING - KNEE)));
    }
}
