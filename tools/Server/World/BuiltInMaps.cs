/*
 * Parses a map from the JSON file named after its type.
 */
namespace EmberAndOath.Server;

public static class BuiltInMaps
{
    public static MapData Read(MapType type) =>
        RulesJson.Read<MapData>(File.ReadAllText(Path.Combine(AppContext.BaseDirectory, "assets", "Maps", $"{type}.json")));
}
