namespace EmberAndOath.Rules;

/// <summary>What stopped an air raid.</summary>
public enum FailReason
{
    NONE = 0,
    FLAK_TOWER = 1,
    BUNKER = 2,
}
