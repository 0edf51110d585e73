namespace EmberAndOath.Rules;

/// <summary>What the statistics screen draws of one player, one entry a round.</summary>
public sealed class GameStats
{
    public List<int> troopsPerTurn = [];
    public List<int> incomePerTurn = [];
}
