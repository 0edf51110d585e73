namespace EmberAndOath.Rules;

/// <summary>The maps; CUSTOM is one made by a player.</summary>
public enum MapType
{
    NONE = 0,
    UNSUPPORTED = 1,
    CLASSIC_WORLD = 2,
    EUROPEAN_THEATER = 3,
    OPERATION_OVERLORD = 4,
    STALINGRAD = 5,
    BATTLE_OF_THE_BULGE = 6,
    LARGE_WORLD = 7,
    PACIFIC_THEATER = 8,
    VERSUS = 9,
    TUTORIAL = 10,
    RETRO = 11,
    CUSTOM = 12,
}
