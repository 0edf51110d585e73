namespace EmberAndOath.Rules;

/// <summary>Coins bought with diamonds.</summary>
public enum CoinPackType
{
    COINS_FOR_DIAMONDS_1 = 0,
    COINS_FOR_DIAMONDS_2 = 1,
    COINS_FOR_DIAMONDS_3 = 2,
}
