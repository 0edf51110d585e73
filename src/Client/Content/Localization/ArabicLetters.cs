namespace EmberAndOath.Client;

/// <summary>
/// The shapes that Arabic and Persian letters take between their neighbours. Labels draw glyph by glyph, so each letter
/// has to arrive in the shape it is drawn in.
/// </summary>
internal static class ArabicLetters
{
    public const char NON_JOINER = '\u200C', JOINER = '\u200D';

    private const char LAM = '\u0644', TATWEEL = '\u0640';

    // The shapes of a letter follow each other: alone, at the end, at the beginning, in the middle. Letters with two shapes only
    // join the letter before them, and hamza joins none.
    private static readonly Dictionary<char, (char First, int Count)> shapes = FindShapes();

    private static readonly Dictionary<char, char> lamAlefs = new()
    {
        ['\u0622'] = '\uFEF5',
        ['\u0623'] = '\uFEF7',
        ['\u0625'] = '\uFEF9',
        ['\u0627'] = '\uFEFB',
    };

    /// <summary>
    /// Joins the letters of a line in place. Each entry is a letter with the marks above and below it. Lam and alef become one
    /// letter; the entry of the alef is empty then.
    /// </summary>
    public static void Join(Span<string> letters)
    {
        bool joined = false;   // to the letter before
        for (int i = 0; i < letters.Length; i++)
        {
            string letter = letters[i];
            if (letter.Length == 0 || !IsLetter(letter[0]) && letter[0] is not (NON_JOINER or JOINER))
            {
                joined = false;
                continue;
            }

            char alone = letter[0];
            string next = i + 1 < letters.Length ? letters[i + 1] : "";
            bool reaches = !letter.Contains(NON_JOINER) && (letter.Contains(JOINER) || next.Length > 0 && JoinsBackward(next[0]));
            string marks = letter[1..].Replace($"{NON_JOINER}", "").Replace($"{JOINER}", "");

            if (alone == LAM && reaches && next.Length > 0 && lamAlefs.TryGetValue(next[0], out char lamAlef))
            {
                letters[i] = $"{(char)(lamAlef + (joined ? 1 : 0))}{marks}{next[1..].Replace($"{NON_JOINER}", "")}";
                letters[i + 1] = "";
                i++;
                joined = false;
                continue;
            }

            reaches &= JoinsForward(alone);
            letters[i] = ShapeOf(alone, joined && JoinsBackward(alone), reaches) + marks;
            joined = reaches;
        }
    }

    private static bool IsLetter(char letter) => letter == TATWEEL || shapes.ContainsKey(letter);

    private static bool JoinsBackward(char letter) =>
        letter is TATWEEL or JOINER || shapes.TryGetValue(letter, out var shape) && shape.Count > 1;

    private static bool JoinsForward(char letter) =>
        letter is TATWEEL or JOINER || shapes.TryGetValue(letter, out var shape) && shape.Count > 2;

    private static string ShapeOf(char letter, bool joinsBefore, bool joinsAfter) => letter switch
    {
        NON_JOINER or JOINER => "",
        TATWEEL => $"{TATWEEL}",
        _ => $"{(char)(shapes[letter].First + (joinsBefore ? 1 : 0) + (joinsAfter ? 2 : 0))}",
    };

    private static Dictionary<char, (char First, int Count)> FindShapes()
    {
        var found = new Dictionary<char, (char, int)>
        {
            ['\u0671'] = ('\uFB50', 2),   // alef wasla
            ['\u067E'] = ('\uFB56', 4),   // peh
            ['\u0686'] = ('\uFB7A', 4),   // tcheh
            ['\u0698'] = ('\uFB8A', 2),   // jeh
            ['\u06A9'] = ('\uFB8E', 4),   // keheh
            ['\u06AF'] = ('\uFB92', 4),   // gaf
            ['\u06C0'] = ('\uFBA4', 2),   // heh with yeh above
            ['\u06CC'] = ('\uFBFC', 4),   // Farsi yeh
        };
        // The Arabic letters have the same order in both blocks. Most of them have four shapes.
        char first = '\uFE80';
        for (char letter = '\u0621'; letter <= '\u064A'; letter++)
        {
            if (letter is >= '\u063B' and <= TATWEEL)
                continue;
            int count = letter switch
            {
                '\u0621' => 1,
                '\u0626' => 4,
                <= '\u0627' or '\u0629' or >= '\u062F' and <= '\u0632' or '\u0648' or '\u0649' => 2,
                _ => 4,
            };
            found[letter] = (first, count);
            first += (char)count;
        }
        return found;
    }
}
