namespace EmberAndOath.Sound;

/// <summary>A chord by its usual name, such as Dm, Bbmaj7, Asus4 or F/A: its tones within the octave, and the one below.</summary>
public sealed record Chord(int[] Tones, int Bass)
{
    public static Chord Read(string name)
    {
        string[] halves = name.Split('/');
        int letters = halves[0].Skip(1).FirstOrDefault() is 'b' or '#' ? 2 : 1;
        int root = Note.ToneOf(halves[0][..letters]);
        int[] steps = halves[0][letters..] switch
        {
            "" => [0, 4, 7],
            "m" => [0, 3, 7],
            "5" => [0, 7],
            "7" => [0, 4, 7, 10],
            "m7" => [0, 3, 7, 10],
            "maj7" => [0, 4, 7, 11],
            "6" => [0, 4, 7, 9],
            "m6" => [0, 3, 7, 9],
            "sus4" => [0, 5, 7],
            "sus2" => [0, 2, 7],
            "7sus4" => [0, 5, 7, 10],
            "add9" => [0, 4, 7, 2],
            "madd9" => [0, 3, 7, 2],
            "dim" => [0, 3, 6],
            var kind => throw new FormatException($"No chord is called {name}: {kind}"),
        };
        return new Chord([.. steps.Select(step => (root + step) % 12)], halves.Length > 1 ? Note.ToneOf(halves[1]) : root);
    }
}
