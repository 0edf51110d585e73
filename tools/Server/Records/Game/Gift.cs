/*
 * Holds what comes with a news item or a notification. ToReward turns a missing card or chest into
 * the enum's default value and copies the cards, so changes to the reward leave the gift alone.
 */
namespace EmberAndOath.Server;

public sealed class Gift
{
    public int softCurrency, hardCurrency, battleTokens, tokenBoostAmount, points;
    public CardType? newCard;
    public Dictionary<CardType, int> cards = [];
    public ChestType? chestType;

    /// <summary>A chest is still to be filled.</summary>
    public RewardInfo ToReward() => new()
    {
        softReward = softCurrency, hardReward = hardCurrency, battleTokens = battleTokens, tokenBoostAmount = tokenBoostAmount,
        points = points, newCard = newCard ?? default, cards = new(cards), chestType = chestType ?? default,
    };
}
