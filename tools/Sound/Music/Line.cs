using System.Globalization;

namespace EmberAndOath.Sound;

/// <summary>
/// A melody as text: <c>D4:1.5 E4:.5 F4 A4 | G4:3 - , </c>. A number is the length in beats (1 unless given),
/// <c>-</c> a rest, <c>|</c> a bar line, <c>,</c> a breath. Within a breath the line swells towards its highest notes and sinks at its end.
/// </summary>
public static class Line
{
    public static Note[] Read(string text, double strength, int beatsPerBar = 4)
    {
        var notes = new List<Note>();
        var phrase = new List<Note>();
        double at = 0;
        foreach (string word in text.Split((char[])[' ', '\n', '\r'], StringSplitOptions.RemoveEmptyEntries))
        {
            if (word == "|")
            {
                if (Math.Abs(at / beatsPerBar - Math.Round(at / beatsPerBar)) > 0.001)
                    throw new FormatException($"The bar that ends at beat {at} isn't full: {text}");
                continue;
            }
            if (word == ",")
            {
                Close();
                continue;
            }
            string[] parts = word.Split(':');
            double length = parts.Length > 1 ? double.Parse(parts[1], CultureInfo.InvariantCulture) : 1;
            if (parts[0] != "-")
                phrase.Add(new Note(at, length, Note.KeyOf(parts[0]), strength));
            at += length;
        }
        Close();
        return [.. notes];

        void Close()
        {
            notes.AddRange(Breathe(phrase, beatsPerBar));
            phrase.Clear();
        }
    }

    private static IEnumerable<Note> Breathe(List<Note> phrase, int beatsPerBar)
    {
        if (phrase.Count == 0)
            yield break;
        int lowest = phrase.Min(note => note.Key), span = Math.Max(1, phrase.Max(note => note.Key) - lowest);
        for (int i = 0; i < phrase.Count; i++)
        {
            Note note = phrase[i];
            double height = (double)(note.Key - lowest) / span;
            double course = phrase.Count == 1 ? 0.5 : Math.Sin(Math.PI * (0.15 + 0.75 * i / (phrase.Count - 1)));
            double accent = note.At % beatsPerBar == 0 ? 0.05 : note.At % 1 == 0 ? 0 : -0.05;
            bool last = i == phrase.Count - 1;
            yield return note with
            {
                Strength = note.Strength * (0.82 + 0.12 * height + 0.12 * course + accent),
                Length = last ? note.Length * 0.88 : note.Length,
            };
        }
    }
}
