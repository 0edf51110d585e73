namespace EmberAndOath.Rules;

/// <summary>Conversions of strings. The client's StringUtils.*.cs add those that need its texts.</summary>
public static class StringUtils
{
    /// <summary>CARD_TYPE becomes cardType, or CardType with the first word capitalised.</summary>
    public static string SlugToCamel(string text, bool capitalizeFirstWord) =>
        string.Concat(text.ToLowerInvariant().Split('_').Select(
            (word, i) => i == 0 && !capitalizeFirstWord ? word : char.ToUpperInvariant(word[0]) + word[1..]));
}
