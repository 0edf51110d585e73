using System.Text.RegularExpressions;

namespace EmberAndOath.Client;

/// <summary>A heading or a paragraph of the credits, with the tags of a label.</summary>
/// <param name="Level">2 for the heading of a section, 3 for one within it, 0 for text.</param>
public sealed record CreditsParagraph(string Text, int Level = 0);

/// <summary>Reads the file of credits that lies beside the game, so that the screen and the file never differ.</summary>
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

    /// <summary>Knows as much of Markdown as the file uses. Its title is left out: the screen has its own.</summary>
    public static IReadOnlyList<CreditsParagraph> Parse(string markdown) =>
        [.. Quotation().Replace(markdown.ReplaceLineEndings("\n"), "")
            .Split("\n\n", StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries)
            .Select(ParseBlock).Where(paragraph => paragraph.Level != 1)];

    private static CreditsParagraph ParseBlock(string block)
    {
        if (block.StartsWith('#'))
            return new CreditsParagraph(block.TrimStart('#', ' '), block.IndexOf(' '));

        // A table becomes a list, without its head. Lines of a paragraph are only broken to be read in the file.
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
