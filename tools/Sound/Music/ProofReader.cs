namespace EmberAndOath.Sound;

/// <summary>Finds what an ear would call a wrong note: two tones a half step apart that are held against each other.</summary>
public static class ProofReader
{
    private const double LONG_ENOUGH = 0.6;   // seconds
    private static readonly string[] NAMES = ["C", "C#", "D", "Eb", "E", "F", "F#", "G", "Ab", "A", "Bb", "B"];

    public static IEnumerable<string> Read(Score score)
    {
        (Note Note, Part Part)[] notes = [.. score.Parts.SelectMany(part => part.Notes.Select(note => (note, part)))
            .Where(one => !one.part.Instrument.IsKit && one.part.Instrument != Instrument.GREAT_DRUM)
            .OrderBy(one => one.note.At)];
        for (int i = 0; i < notes.Length; i++)
        {
            for (int j = i + 1; j < notes.Length && notes[j].Note.At < notes[i].Note.At + notes[i].Note.Length; j++)
            {
                Note first = notes[i].Note, second = notes[j].Note;
                double together = score.TimeOf(Math.Min(first.At + first.Length, second.At + second.Length)) - score.TimeOf(second.At);
                // What was plucked a while ago has faded by the time the other comes.
                bool faded = notes[i].Part.Instrument.Rings && second.At - first.At > 1;
                int interval = Math.Abs(first.Key - second.Key);
                if (together > LONG_ENOUGH && interval is (1 or 13) && !faded)
                    yield return $"bar {(int)(second.At / score.BeatsPerBar) + 1}, beat {second.At % score.BeatsPerBar + 1:0.##}: "
                        + $"{Name(first.Key)} ({notes[i].Part.Instrument.Name}) against {Name(second.Key)} ({notes[j].Part.Instrument.Name})";
            }
        }
    }

    private static string Name(int key) => NAMES[key % 12] + (key / 12 - 1);
}
