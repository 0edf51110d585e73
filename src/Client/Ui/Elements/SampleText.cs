namespace EmberAndOath.Client;

/// <summary>Translates the English texts of samples, if the game has a text with the same words.</summary>
internal static class SampleText
{
    public static string Say(string english) => Localization.Prepare(
        Localization.SelectedLanguage != Language.EN && FindKey(english) is { } key ? Localization.LocalizeString(key) : english);

    private static string? FindKey(string english) =>
        Localization.GetLanguageStrings(Language.EN).FirstOrDefault(entry => entry.Value == english).Key;
}
