/*
 * Holds a season's dates and measures them against the server's clock.
 */
namespace EmberAndOath.Client;

public sealed class Season
{
    public int season;
    public long startDate, endDate;
    public List<List<int>> groups = [];
    public string? protocolVersion;

    public int GetSecondsToEnd() => ServerClock.SecondsUntil(endDate);

    /// <summary>
    /// Counts full days only: 36 hours after the start gives 1.
    /// </summary>
    public int GetDaysAfterStart() => (int)((ServerClock.Now - startDate) / ServerClock.DAY);
}
