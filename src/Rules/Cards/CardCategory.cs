namespace EmberAndOath.Rules;

/// <summary>What a card is good for.</summary>
public enum CardCategory
{
    OFFENSIVE = 0,
    DEFENSIVE = 1,
    UTILITY = 2,
}
