namespace EmberAndOath.Client;

/// <summary>A built-in map, or a player's map with its id and version.</summary>
public readonly record struct MapChoice(MapType Type, string? CustomId = null, int Version = 0)
{
    public static MapChoice Of(GameSettings settings) => new(settings.mapType, settings.customMapId, settings.customMapVersion);

    public static MapChoice Of(CustomMap map) => new(MapType.CUSTOM, map.mapId, map.version);

    /// <summary>Writes the name of a player's map for a label. From the second version on, the version is added.</summary>
    public string WriteName(string name) =>
        Localization.Prepare(PlayerText.Quote(name) + (Version > 1 ? $" <size=75%><color=#CDBDB9>v{Version}</color></size>" : ""));
}
