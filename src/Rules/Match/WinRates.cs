namespace EmberAndOath.Rules;

/// <summary>How often an attack with so many troops takes a territory defended by so many.</summary>
public sealed class WinRates
{
    private readonly Dictionary<int, Dictionary<int, float>> rates = [];

    public bool TryGetWinRate(int attackingTroops, int defendingTroops, out float winRate)
    {
        winRate = 0;
        return rates.TryGetValue(attackingTroops, out var row) && row.TryGetValue(defendingTroops, out winRate);
    }
}
