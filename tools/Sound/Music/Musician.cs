using System.Runtime.InteropServices;

namespace EmberAndOath.Sound;

/// <summary>
/// Plays one part through fluidsynth, with small deviations in time and strength, as a person would. They are random, but the same
/// each time for the same number.
/// </summary>
public sealed class Musician(Score score, Part part, int number)
{
    /// <summary>The silence before the first beat, since some players begin early.</summary>
    public const double LEAD = 0.25;

    private const string SOUND_SET = "/usr/share/sounds/sf2/FluidR3_GM.sf2";
    private const double OWN_WIDTH = 0.5;   // the recordings are too wide, as if one sat inside the instrument
    private const double SLUR = 0.03;
    private readonly Instrument instrument = part.Instrument;
    private readonly Random random = new(100 + number);

    public Stereo Play()
    {
        string path = Path.Combine(Path.GetTempPath(), $"ember-{Guid.NewGuid():N}");
        try
        {
            Read().Write(path + ".mid");
            Programs.Run("fluidsynth", "-ni", "-g", "0.4", "-R", "0", "-C", "0", "-r", Wave.RATE.ToString(),
                "-O", "float", "-T", "raw", "-F", path + ".raw", SOUND_SET, path + ".mid");
            return Load(path + ".raw").Each(channel => new Wave(channel).High(38).Low(instrument.Brightness).Samples)
                .Narrow(OWN_WIDTH).Pan(instrument.Place);
        }
        finally
        {
            File.Delete(path + ".mid");
            File.Delete(path + ".raw");
        }
    }

    private MidiFile Read()
    {
        var midi = new MidiFile(instrument);
        IGrouping<double, Note>[] chords = [.. part.Notes.GroupBy(note => note.At).OrderBy(chord => chord.Key)];
        foreach ((int index, IGrouping<double, Note> chord) in chords.Index())
        {
            double late = Unsteady() * 0.009;
            foreach ((int finger, Note note) in chord.OrderBy(note => note.Key).Index())
                Strike(midi, note, late + finger * part.Roll + Unsteady() * 0.003);
            if (!instrument.Breathes)
                continue;
            double end = chord.Key + chord.Max(note => note.Length);
            if (index + 1 < chords.Length)
                end = Math.Min(end, chords[index + 1].Key);
            Breathe(midi, chord.Key, end);
        }
        return midi;
    }

    private void Strike(MidiFile midi, Note note, double late)
    {
        double from = Early(note.At) + late;
        // Held until the next one speaks; but a key must be let go before it is played again.
        double to = instrument.Breathes && !IsRepeated(note)
            ? Early(note.At + note.Length) + instrument.Speaks + SLUR
            : Early(note.At + note.Length) - SLUR;
        midi.Play(from, Math.Max(from + 0.04, to), note.Key, (int)(18 + 104 * note.Strength + 4 * Unsteady()));
    }

    // Long notes become louder and softer again, as bowed and blown ones do.
    private void Breathe(MidiFile midi, double fromBeat, double toBeat)
    {
        const double STEP = 0.05;
        double from = Early(fromBeat), length = Early(toBeat) - from, depth = Math.Min(26, 14 * length);
        for (double at = 0; at < length; at += STEP)
            midi.Express(from + at, (int)(118 - depth + depth * Math.Sin(Math.PI * (0.18 + 0.72 * at / length))));
    }

    private double Early(double beat) => Math.Max(0, LEAD + score.TimeOf(beat) - instrument.Speaks);

    private bool IsRepeated(Note note) =>
        part.Notes.Any(next => next.Key == note.Key && Math.Abs(next.At - note.At - note.Length) < 0.05);

    private double Unsteady() => random.NextDouble() + random.NextDouble() - 1;

    private static Stereo Load(string path)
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
}
