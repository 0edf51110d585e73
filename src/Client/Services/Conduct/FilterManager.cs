using System.Text.RegularExpressions;

namespace EmberAndOath.Client;

/// <summary>Replaces listed words in players' texts with asterisks.</summary>
public sealed class FilterManager : Singleton<FilterManager>
{
    /// <summary>"*" stands for any run of characters, "?" for one.</summary>
    public List<string> words = [];

    public string Filter(string text) => words.Aggregate(text, (filtered, word) => Regex.Replace(
        filtered, ToRegexPattern(word), match => new string('*', match.Length), RegexOptions.IgnoreCase | RegexOptions.CultureInvariant));

    private static string ToRegexPattern(string word)
    {
        const string ANY_RUN = ".*?";
        string pattern = Regex.Escape(word).Replace(@"\*", ANY_RUN).Replace(@"\?", ".");
        // A wildcard at the front would match the whole line before the word, so it is replaced by a pattern without length.
        return $@"\b{(pattern.StartsWith(ANY_RUN) ? @"(^\b)*?" + pattern[ANY_RUN.Length..] : pattern)}\b";
    }
}
