/*
 * Maps each playable MapType to its fixed facts and tells the maps that ship with the game from
 * the rest. Each type that IsBuiltIn accepts has an entry in GetMapInfo, but so has CUSTOM, which
 * is not built in.
 */
namespace EmberAndOath.Rules;

/// <summary>The name, the scene and the size of a map.</summary>
public readonly record struct MapInfo(LocKey localizationKey, string sceneName, int nationAmount, int continentAmount);

public static class MapTypeExtensions
{
    /// <summary>
    /// CUSTOM gives 0 nations and 0 continents, as its real size is in its MapData. NONE,
    /// UNSUPPORTED and undeclared values throw. A new MapType member counts as built in at once, so
    /// it needs an entry here, too.
    /// </summary>
    public static MapInfo GetMapInfo(this MapType type) => type switch
    {
        MapType.CLASSIC_WORLD => new(LocKey.MAP_WORLD, "Map_World", 42, 6),
        MapType.EUROPEAN_THEATER => new(LocKey.MAP_EUROPEAN_THEATER, "Map_Europe", 30, 5),
        MapType.OPERATION_OVERLORD => new(LocKey.MAP_OPERATION_OVERLORD, "Map_Normandy", 65, 7),
        MapType.STALINGRAD => new(LocKey.MAP_STALINGRAD, "Map_Stalingrad", 56, 6),
        MapType.BATTLE_OF_THE_BULGE => new(LocKey.MAP_BATTLE_OF_THE_BULGE, "Map_Bulge", 46, 7),
        MapType.LARGE_WORLD => new(LocKey.MAP_LARGE_WORLD, "Map_LargeWorld", 48, 6),
        MapType.PACIFIC_THEATER => new(LocKey.MAP_PACIFIC_THEATER, "Map_Pacific", 39, 6),
        MapType.VERSUS => new(LocKey.ERROR, "Map_Versus", 12, 2),
        MapType.TUTORIAL => new(LocKey.ERROR, "Map_Tutorial", 9, 2),
        MapType.RETRO => new(LocKey.MAP_RETRO, "Map_Retro", 42, 6),
        MapType.CUSTOM => new(LocKey.MAP_CUSTOM, "", 0, 0),
        _ => throw new ArgumentOutOfRangeException(nameof(type), type, null),
    };

    /// <summary>Whether the map ships with this version of the game.</summary>
    public static bool IsBuiltIn(this MapType type) =>
        Enum.IsDefined(type) && type is not (MapType.NONE or MapType.UNSUPPORTED or MapType.CUSTOM);
}
