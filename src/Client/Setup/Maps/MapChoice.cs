namespace EmberAndOath.Client;

/// <summary>A map of the game, or a player's by its id and version.</summary>
public readonly record struct MapChoice(MapType Type, string? CustomId = null, int Version = 0)
{
    public static MapChoice Of(GameSettings settings) => new(settings.mapType, settings.customMapId, settings.customMapVersion);

    public static MapChoice Of(CustomMap map) => new(MapType.CUSTOM, map.mapId, map.version);

    /// <summary>The name that its author gave it, with every version but the first. Ready to be read.</summary>
    public string WriteName(string name) =>
        Localization.Prepare(PlayerText.Quote(name) + (Version > 1 ? $" <size=75%><color=#CDBDB9>v{Version}</color></size>" : ""));
}
