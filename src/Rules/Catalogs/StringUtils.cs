namespace EmberAndOath.Rules;

/// <summary>The client adds what needs its texts, in files named StringUtils.*.cs.</summary>
public static class StringUtils
{
    /// <summary>CARD_TYPE becomes cardType, or CardType with the first word capitalised.</summary>
    public static string SlugToCamel(string text, bool capitalizeFirstWord) =>
        string.Concat(text.ToLowerInvariant().Split('_').Select(
            (word, i) => i == 0 && !capitalizeFirstWord ? word : char.ToUpperInvariant(word[0]) + word[1..]));
}
