using System.Globalization;

namespace EmberAndOath.Engine;

/// <summary>Where a caret stops on its way through a text: between whole characters, or at the starts of words.</summary>
internal static class TextSteps
{
    public static int NextCharacter(string text, int from) =>
        from >= text.Length ? text.Length : from + StringInfo.GetNextTextElementLength(text.AsSpan(from));

    public static int CharacterBefore(string text, int from)
    {
        // Whole characters can only be told from their beginning. A line's start is always one.
        int start = from < 2 ? 0 : text.LastIndexOf('\n', from - 2) + 1;
        for (int next = start; next < from; next = NextCharacter(text, next))
            start = next;
        return start;
    }

    /// <summary>The nearest place at or before this one that isn't inside a character.</summary>
    public static int Snap(string text, int place)
    {
        place = int.Clamp(place, 0, text.Length);
        int before = CharacterBefore(text, place);
        return NextCharacter(text, before) > place ? before : place;
    }

    public static int NextWord(string text, int from)
    {
        int at = EndOfWord(text, from);
        while (at < text.Length && char.IsWhiteSpace(text[at]))
            at++;
        return at;
    }

    public static int WordBefore(string text, int from)
    {
        while (from > 0 && char.IsWhiteSpace(text[from - 1]))
            from--;
        return StartOfWord(text, from);
    }

    public static int StartOfWord(string text, int from)
    {
        int at = from;
        while (at > 0 && KindOf(text[at - 1]) == KindOf(text[from - 1]))
            at--;
        return at;
    }

    public static int EndOfWord(string text, int from)
    {
        int at = from;
        while (at < text.Length && KindOf(text[at]) == KindOf(text[from]))
            at++;
        return at;
    }

    private static int KindOf(char character) =>
        char.IsWhiteSpace(character) ? 0 : char.IsPunctuation(character) || char.IsSymbol(character) ? 1 : 2;
}
