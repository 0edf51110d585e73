/*
 * Fills a picture from a wheel reward: currencies are tried first, and only if ShowCurrency
 * returns null does the card type decide, with LocKey.CARDS as the name.
 */
namespace EmberAndOath.Client;

internal static class WheelPrizes
{
    /// <returns>The name of the reward.</returns>
    public static LocKey Show(this PrizePicture picture, WheelReward reward)
    {
        if (picture.ShowCurrency(reward.softCurrency, reward.hardCurrency, reward.tokenBoostAmount) is { } currency)
            return currency.Name;

        if (reward.cardType == CardType.NONE)
            picture.Kind = PrizeKind.NONE;
        else
            picture.Card = reward.cardType;
        return LocKey.CARDS;
    }
}
