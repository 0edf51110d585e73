namespace EmberAndOath.Client;

/// <summary>One page of a leaderboard of players or teams.</summary>
public sealed class UserLeaderboardInfo
{
    /// <summary>The number of entries on all pages.</summary>
    public long totalCount;
    public List<UserLeaderboardEntry> entries = [];
}
