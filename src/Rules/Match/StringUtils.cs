/*
 * Converts underscore-separated names to camel case with the invariant culture, so that the result
 * doesn't depend on the system's language.
 */
using System.Globalization;

namespace EmberAndOath.Rules;

public static class StringUtils
{
    /// <summary>CARD_TYPE becomes cardType, or CardType.</summary>
    public static string SlugToCamel(string text, bool capitalizeFirstWord)
    {
        IEnumerable<string> words = text.Split('_').Select((word, i) =>
            i == 0 && !capitalizeFirstWord ? word.ToLowerInvariant() : Capitalize(word));
        return string.Concat(words);
    }

    /// <summary>
    /// The word must not be empty, because word[0] would throw.
    /// </summary>
    private static string Capitalize(string word) =>
        char.ToUpper(word[0], CultureInfo.InvariantCulture) + word[1..].ToLowerInvariant();
}
