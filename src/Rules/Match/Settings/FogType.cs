namespace EmberAndOath.Rules;

/// <summary>How much of the map a player sees.</summary>
public enum FogType
{
    NONE = 0,
    BASIC = 1,
}
