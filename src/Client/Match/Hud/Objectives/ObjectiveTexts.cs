namespace EmberAndOath.Client;

public static class ObjectiveTexts
{
    /// <summary>What an objective asks for on a continent. The caller has to send the text through <see cref="Localization.Prepare"/>.</summary>
    /// <param name="territories">0 stands for all of them.</param>
    public static string Write(string continentName, int territories) => territories == 0
        ? Localization.Fill(LocKey.OBJECTIVE_CONQUER, continentName)
        : Localization.Fill(LocKey.OBJECTIVE_CONQUER_X_TERRITORIES, territories, continentName);
}
