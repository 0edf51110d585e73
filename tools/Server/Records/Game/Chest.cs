/*
 * Describes a kind of chest by its cost, waiting time and ranges of contents; GameData finds it by
 * type.
 */
namespace EmberAndOath.Server;

public sealed class Chest
{
    public ChestType type;
    public int cooldownInSeconds, tokensRequired;
    public int minSoftCurrency, maxSoftCurrency, minHardCurrency, maxHardCurrency;
    public bool canGiveNewCard, guaranteedNewCard;
    public int newCardCounterIncrease;
    public int cardAmount, cardTypeAmount;
}
