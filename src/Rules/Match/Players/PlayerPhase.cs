namespace EmberAndOath.Rules;

/// <summary>What a player is doing in its planning turn.</summary>
public enum PlayerPhase
{
    NOTHING = 0,
    REINFORCEMENTS = 1,
    ATTACK = 2,
    FORTIFY = 3,
}
