namespace EmberAndOath.Server;

public sealed class CardStat
{
    public CardType type;
    public int requiredLeague;

    /// <summary>Element 0 is the price of the step from level 1 to level 2.</summary>
    public int[] upgradeCards = [], upgradeSoftCosts = [];
    public bool chestEnabled = true, available = true;

    [JsonIgnore] public int MaxLevel => upgradeCards.Length + 1;
}
