using System.Text.RegularExpressions;

namespace EmberAndOath.Client;

/// <summary>A heading or a paragraph of the credits, formatted with the tags that a <see cref="Label"/> knows.</summary>
/// <param name="Level">The level of the heading: 2 for a section, 3 for a part of it. 0 for text.</param>
public sealed record CreditsParagraph(string Text, int Level = 0);

/// <summary>Reads the credits from the file that is delivered with the game, so that the screen shows the same as the file.</summary>
public static partial class CreditsText
{
    private const string FILE = "CREDITS.md";

    public static IReadOnlyList<CreditsParagraph> Read()
    {
        string path = Path.Combine(Resources.Folder, "..", FILE);
        try
        {
            return Parse(File.ReadAllText(path));
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Error($"{FILE} can't be read", error);
            return [];
        }
    }

    /// <summary>Understands only the parts of Markdown that the file uses. The title is left out, because the screen has its own.</summary>
    public static IReadOnlyList<CreditsParagraph> Parse(string markdown) =>
        [.. Quotation().Replace(markdown.ReplaceLineEndings("\n"), "")
            .Split("\n\n", StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries)
            .Select(ParseBlock).Where(paragraph => paragraph.Level != 1)];

    private static CreditsParagraph ParseBlock(string block)
    {
        if (block.StartsWith('#'))
            return new CreditsParagraph(block.TrimStart('#', ' '), block.IndexOf(' '));

        // A table is written as a list, without its first two lines. The line breaks within a paragraph are removed.
        string text = block.StartsWith('|')
            ? string.Join('\n', block.Split('\n').Skip(2).Select(row => "• " + row.Trim('|', ' ').Replace(" | ", " · ")))
            : block.Replace("\n- ", "\r").Replace('\n', ' ').Replace("\r", "\n• ");
        text = Link().Replace(Bold().Replace(text.Replace("`", ""), "<b>$1</b>"), "<link=\"$2\"><u>$1</u></link>");
        return new CreditsParagraph(text);
    }

    [GeneratedRegex("^> ?", RegexOptions.Multiline)]
    private static partial Regex Quotation();

    [GeneratedRegex(@"\*\*(.+?)\*\*")]
    private static partial Regex Bold();

    [GeneratedRegex(@"\[([^\]]+)\]\(([^)]+)\)")]
    private static partial Regex Link();
}
