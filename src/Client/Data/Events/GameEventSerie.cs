/*
 * Holds the dates, winners and elimination progress of one edition.
 */
namespace EmberAndOath.Client;

/// <summary>One edition of an event.</summary>
public sealed class GameEventSerie
{
    public int serie;
    public long startDate, endDate;
    public List<long> winnerIds = [];
    public int eliminationPlayerCount;
    public int eliminationCurrentRound;
    public long eliminationRoundStartDate;

    /// <summary>
    /// Truncates, so 16 players give 4 rounds and 12 give 3.
    /// </summary>
    public int GetEliminationRoundCount() => eliminationPlayerCount <= 0 ? 0 : (int)(float)Math.Log2(eliminationPlayerCount);
}
