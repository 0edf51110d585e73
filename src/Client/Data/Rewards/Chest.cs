namespace EmberAndOath.Client;

/// <summary>What a kind of chest holds, and what it takes to open it.</summary>
public sealed class Chest
{
    public ChestType type;
    public int cooldownInSeconds;
    public int tokensRequired;
    public int minSoftCurrency, maxSoftCurrency;
    public int minHardCurrency, maxHardCurrency;
    public bool canGiveNewCard, guaranteedNewCard;
    public int newCardCounterIncrease;

    /// <summary>So many cards, of so many kinds.</summary>
    public int cardAmount, cardTypeAmount;
}
