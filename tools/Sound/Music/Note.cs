namespace EmberAndOath.Sound;

/// <summary>A note of a part: when and how long in beats, which key, and how strongly from 0 to 1.</summary>
public readonly record struct Note(double At, double Length, int Key, double Strength)
{
    private const string LETTERS = "C D EF G A B";

    /// <summary>Reads a name such as F#4 or Bb3; middle C is C4, key 60.</summary>
    public static int KeyOf(string name) => 12 * (name[^1] - '0' + 1) + ToneOf(name[..^1]);

    /// <summary>The place of a tone within the octave, 0 for C.</summary>
    public static int ToneOf(string name) => LETTERS.IndexOf(name[0]) < 0
        ? throw new FormatException($"No note is called {name}")
        : (LETTERS.IndexOf(name[0]) + name.Count(sign => sign == '#') - name.Skip(1).Count(sign => sign == 'b') + 12) % 12;
}
