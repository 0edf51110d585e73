namespace EmberAndOath.Client;

/// <summary>One sector of the wheel of fortune.</summary>
public sealed class WheelReward
{
    public int softCurrency, hardCurrency, tokenBoostAmount;
    public CardType cardType;
    public int cardAmount;

    /// <summary>
    /// The first part that is set decides, in the same order as in GetAmount, so that picture and
    /// number belong together.
    /// </summary>
    public Sprite? GetSprite() =>
        softCurrency > 0 ? RewardPictures.Coins(hardCurrency)
        : hardCurrency > 0 ? RewardPictures.Diamonds(hardCurrency)
        : tokenBoostAmount > 0 ? RewardPictures.TokenBoost()
        : cardType != CardType.NONE ? cardType.GetSprite()
        : null;

    /// <summary>
    /// Cards come last: 5 cards give 5, and a sector with nothing set gives 0.
    /// </summary>
    public int GetAmount() =>
        softCurrency > 0 ? softCurrency
        : hardCurrency > 0 ? hardCurrency
        : tokenBoostAmount > 0 || cardType == CardType.NONE ? tokenBoostAmount
        : cardAmount;
}
