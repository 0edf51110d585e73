namespace EmberAndOath.Server;

/// <summary>game.json: "gameData" is what clients are told, and the sections beside it belong to areas.</summary>
public sealed class Configuration
{
    private static readonly JObject FILE = Json.Read<JObject>(File.ReadAllText(Path.Combine(AppContext.BaseDirectory, "game.json")));

    private readonly Dictionary<string, object> sections = [];

    public GameData GameData => Section<GameData>("gameData");

    public void Replace(GameData gameData) => sections["gameData"] = gameData;

    public T Section<T>(string name) where T : class
    {
        if (!sections.TryGetValue(name, out object? section))
            sections[name] = section = Json.FromTokenExactly<T>(FILE[name] ?? throw new KeyNotFoundException($"game.json has no \"{name}\"."));
        return (T)section;
    }
}
