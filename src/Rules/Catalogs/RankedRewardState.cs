namespace EmberAndOath.Rules;

/// <summary>League-road reward.</summary>
public enum RankedRewardState
{
    LOCKED = 0,
    UNLOCKED = 1,
    CLAIMED = 2,
}
