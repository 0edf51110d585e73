namespace EmberAndOath.Rules;

/// <summary>Whether the player can claim a reward of the league road.</summary>
public enum RankedRewardState
{
    LOCKED = 0,
    UNLOCKED = 1,
    CLAIMED = 2,
}
