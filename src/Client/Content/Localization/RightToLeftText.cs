using System.Globalization;
using System.Runtime.InteropServices;
using System.Text;
using Character = EmberAndOath.Client.TaggedText.Character;

namespace EmberAndOath.Client;

/// <summary>
/// Arranges Arabic and Persian text for labels, which draw the characters from right to left, and don't join letters by
/// themselves. So letters are replaced by their joined shapes, and names and numbers that are read from the left are reversed.
/// </summary>
public static class RightToLeftText
{
    private const string SIGNS_BEFORE_NUMBERS = "+-−#$€£", SIGNS_AFTER_NUMBERS = "%°+", SIGNS_IN_NUMBERS = ".,:/-–×'’\u00A0";
    private const string BRACKETS = "()[]{}«»‹›";

    private enum Reading { FROM_LEFT, NUMBER, FROM_RIGHT, EITHER }

    public static bool IsRightToLeft(char character) =>
        character is >= '\u0590' and <= '\u08FF' or >= '\uFB1D' and <= '\uFDFF' or >= '\uFE70' and <= '\uFEFE';

    public static string Arrange(string text)
    {
        List<Character> characters = TaggedText.Read(text);
        Span<Character> rest = CollectionsMarshal.AsSpan(characters);
        while (rest.Length > 0)
        {
            int end = 0;
            while (end < rest.Length && !rest[end].EndsLine)
                end++;
            ArrangeLine(rest[..end]);
            rest = rest[int.Min(end + 1, rest.Length)..];
        }
        return TaggedText.Write(characters);
    }

    /// <summary>For a single line, such as a language's own name, on a label of a left-to-right language.</summary>
    public static string ArrangeForLeftToRight(string text) =>
        text.Any(IsRightToLeft) ? TaggedText.Write(TaggedText.Read(Arrange(text)).AsEnumerable().Reverse()) : text;

    private static void ArrangeLine(Span<Character> line)
    {
        JoinLetters(line);
        bool anyFromRight = false;
        foreach (Character character in line)
            anyFromRight |= ReadingOf(character) == Reading.FROM_RIGHT;
        if (!anyFromRight)
        {
            line.Reverse();
            return;
        }

        int done = 0;
        for (int i = 0; i < line.Length; i++)
        {
            if (ReadingOf(line[i]) is Reading.FROM_RIGHT or Reading.EITHER)
            {
                line[i] = Mirror(line[i]);
                continue;
            }
            int start = i, end = FindEnd(line, i);
            while (start > done && Is(line[start - 1], SIGNS_BEFORE_NUMBERS))
                start--;
            line[start..end].Reverse();
            done = end;
            i = end - 1;
        }
    }

    private static void JoinLetters(Span<Character> line)
    {
        string[] letters = new string[line.Length];
        for (int i = 0; i < line.Length; i++)
            letters[i] = IsDirectionMark(line[i].Text[0]) ? "" : line[i].Text;
        ArabicLetters.Join(letters);
        for (int i = 0; i < line.Length; i++)
            line[i] = line[i] with { Text = letters[i] };
    }

    // Left-to-right words belong together across spaces and signs. Numbers only do so across a single sign that may stand inside
    // a number.
    private static int FindEnd(ReadOnlySpan<Character> line, int start)
    {
        bool words = ReadingOf(line[start]) == Reading.FROM_LEFT;
        int end = start + 1;
        for (int next = end; next < line.Length; next++)
        {
            Reading reading = ReadingOf(line[next]);
            if (reading == Reading.EITHER)
                continue;
            if (reading == Reading.FROM_RIGHT || !ReferenceEquals(NameAround(line[start]), NameAround(line[next])))
                break;
            int between = next - end;
            if (!words && between > 0 && !(between == 1 && reading == Reading.NUMBER && Is(line[end], SIGNS_IN_NUMBERS)))
                break;
            words |= reading == Reading.FROM_LEFT;
            end = next + 1;
        }
        while (end < line.Length && Is(line[end], SIGNS_AFTER_NUMBERS))
            end++;
        return end;
    }

    private static Reading ReadingOf(Character character)
    {
        if (character.IsTag || character.Text.Length == 0)
            return Reading.EITHER;
        if (NameAround(character) != null)
            return Reading.FROM_LEFT;
        if (!Rune.TryGetRuneAt(character.Text, 0, out Rune rune))
            return Reading.EITHER;   // half of a surrogate pair, which only a player's text can have
        if (Rune.GetUnicodeCategory(rune) == UnicodeCategory.DecimalDigitNumber)
            return Reading.NUMBER;
        if (IsRightToLeft(character.Text[0]))
            return Reading.FROM_RIGHT;
        return Rune.IsLetter(rune) ? Reading.FROM_LEFT : Reading.EITHER;
    }

    private static TaggedText.OpenTag? NameAround(Character character)
    {
        TaggedText.OpenTag? tag = character.Tags;
        while (tag != null && tag.Name != "ltr")
            tag = tag.Outer;
        return tag;
    }

    private static Character Mirror(Character character)
    {
        int bracket = character.Text.Length == 1 ? BRACKETS.IndexOf(character.Text[0]) : -1;
        return bracket < 0 ? character : character with { Text = $"{BRACKETS[bracket ^ 1]}" };
    }

    private static bool Is(Character character, string signs) => character.Text.Length == 1 && signs.Contains(character.Text[0]);

    // Unicode's marks for the direction of text. This class doesn't need them, and no font has them.
    private static bool IsDirectionMark(char character) =>
        character is '\u200E' or '\u200F' or '\u061C' or >= '\u202A' and <= '\u202E' or >= '\u2066' and <= '\u2069';
}
