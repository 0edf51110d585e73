namespace EmberAndOath.Client;

public static class ObjectiveTexts
{
    /// <summary>What a mission asks for on a continent. As a part of a longer text it is prepared with that.</summary>
    /// <param name="territories">0 stands for all of them.</param>
    public static string Write(string continentName, int territories) => territories == 0
        ? Localization.Fill(LocKey.OBJECTIVE_CONQUER, continentName)
        : Localization.Fill(LocKey.OBJECTIVE_CONQUER_X_TERRITORIES, territories, continentName);
}
