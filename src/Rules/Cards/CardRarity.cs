namespace EmberAndOath.Rules;

/// <summary>How rare a card is.</summary>
public enum CardRarity
{
    COMMON = 0,
    SPECIAL = 1,
    LEGENDARY = 2,
}
