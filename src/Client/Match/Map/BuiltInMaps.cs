namespace EmberAndOath.Client;

/// <summary>The maps that come with the game, each as a scene of its own.</summary>
public static class BuiltInMaps
{
    public static IEnumerable<MapType> All => Enum.GetValues<MapType>().Where(type => type.IsBuiltIn());

    /// <summary>Registers the scene of each map, so that <see cref="Scenes.Load(string)"/> finds it by its name.</summary>
    public static void Define()
    {
        foreach (MapType type in All)
            Scenes.Define(type.GetMapInfo().sceneName, scene => scene.Root.AddChild(Build(type)));
    }

    public static MapData Read(MapType type) => RulesJson.Read<MapData>(Resources.ReadText($"Maps/{type}.json")
        ?? throw new FileNotFoundException($"The map {type} is missing"));

    public static SceneObject Build(MapType type) => MapBuilder.Build(Read(type));
}
