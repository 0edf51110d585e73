namespace EmberAndOath.Client;

/// <summary>What a card's upgrades cost. The first element of each table is the step from level 1 to 2.</summary>
public sealed class CardStat
{
    public CardType type;
    public int requiredLeague;
    public int[] upgradeCards = [];
    public int[] upgradeSoftCosts = [];
    public bool chestEnabled;
    public bool available;

    public int GetMaxLevel() => upgradeCards.Length + 1;

    public int GetMaxQuantity() => upgradeCards.Sum();

    /// <summary>All copies that the player ever got: those held, and those spent on upgrades.</summary>
    public int GetTotalQuantity(int level, int quantity) => quantity + upgradeCards.Take(level - 1).Sum();

    public int GetLevelForLeague(int league) => LevelAt(league / (float)(Constants.LEAGUE_COUNT - 1));

    public int GetLevelForDifficulty(AIDifficulty difficulty) => LevelAt((float)difficulty / (Enum.GetValues<AIDifficulty>().Length - 1));

    private int LevelAt(float share) => (int)(share * upgradeCards.Length) + 1;
}
