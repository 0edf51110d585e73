namespace EmberAndOath.Client;

/// <summary>One page of the clans' leaderboard.</summary>
public sealed class ClanLeaderboardInfo
{
    /// <summary>Of all pages.</summary>
    public long totalCount;
    public List<ClanLeaderboardEntry> entries = [];
}
