namespace EmberAndOath.Engine;

/// <summary>
/// Where a line may end. Korean keeps its words whole like Latin does; Chinese and Japanese, which write no spaces,
/// may break at every character that doesn't open or close something.
/// </summary>
internal static class LineBreaks
{
    private const string OPENING = "([{「『（【《〈“‘";
    private const string CLOSING = ")]}」』）】》〉”’、。，．！？：；,.!?:;ーっゃゅょッャュョ々…%";

    public static bool IsSpace(char character) =>
        character is ' ' or '\t' or '\u3000' or '\u200B' or >= '\u2000' and <= '\u2006';

    public static bool Between(string text, int before, int after)
    {
        char left = text[before], right = text[after];
        if (IsSpace(left))
            return true;
        if (left is '-' or '–' or '—' or '/')
            return char.IsLetter(right) && before > 0 && !char.IsWhiteSpace(text[before - 1]);
        return (IsIdeograph(left) || IsIdeograph(right)) && !OPENING.Contains(left) && !CLOSING.Contains(right);
    }

    private static bool IsIdeograph(char character) =>
        character is >= '\u3040' and <= '\u30FF' or >= '\u3400' and <= '\u4DBF' or >= '\u4E00' and <= '\u9FFF';
}
