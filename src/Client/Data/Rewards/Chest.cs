namespace EmberAndOath.Client;

/// <summary>The contents of a type of chest, and the conditions to open it.</summary>
public sealed class Chest
{
    public ChestType type;
    public int cooldownInSeconds;
    public int tokensRequired;
    public int minSoftCurrency, maxSoftCurrency;
    public int minHardCurrency, maxHardCurrency;
    public bool canGiveNewCard, guaranteedNewCard;
    public int newCardCounterIncrease;

    /// <summary>The number of cards, and of different card types among them.</summary>
    public int cardAmount, cardTypeAmount;
}
