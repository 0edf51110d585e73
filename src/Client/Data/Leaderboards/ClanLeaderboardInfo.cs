namespace EmberAndOath.Client;

/// <summary>One page of the clans' leaderboard.</summary>
public sealed class ClanLeaderboardInfo
{
    /// <summary>The number of clans on all pages.</summary>
    public long totalCount;
    public List<ClanLeaderboardEntry> entries = [];
}
