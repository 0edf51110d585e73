namespace EmberAndOath.Client;

/// <summary>The prepared matches that ship with the game, as the states in which they begin.</summary>
public static class BuiltInMatch
{
    public static string ReadText(string name) => Resources.ReadText($"Matches/{name}.json")
        ?? throw new FileNotFoundException($"There is no prepared match \"{name}\"");
}
