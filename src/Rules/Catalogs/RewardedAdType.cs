namespace EmberAndOath.Rules;

/// <summary>What a rewarded advertisement gives.</summary>
public enum RewardedAdType
{
    TOKENS = 0,
    COINS = 1,
    CARDS = 2,
}
