namespace EmberAndOath.Client;

/// <summary>Says why the window closes, or why none opens. Where there is no console, nobody would learn it otherwise.</summary>
internal static class CrashNotice
{
    public static void Show(string title, Exception crash) => Desktop.ShowError(title, Describe(crash));

    public static string Describe(Exception crash) => $"{SayThatItEnds()}\n\n{crash.GetBaseException().Message}";

    // The system's own message arranges Arabic and Persian itself, so the text isn't prepared.
    private static string SayThatItEnds()
    {
        try
        {
            return Localization.GetLanguageStrings(Localization.SelectedLanguage)[nameof(LocKey.ERROR_GAME_CRASHED)];
        }
        catch (Exception)
        {
            return "The game can’t go on.";   // what has failed may be the reading of the texts
        }
    }
}
