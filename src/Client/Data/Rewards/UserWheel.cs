namespace EmberAndOath.Client;

/// <summary>The player's wheel of fortune. The server decides the results of all spins in advance.</summary>
public sealed class UserWheel
{
    public long userId;
    public List<WheelReward> rewards = [];

    /// <summary>The winning sector of each spin, in the order of the spins.</summary>
    public List<int> rewardIndexes = [];
    public int spins;
    public bool duplicated;
    public long nextRefreshDate;

    /// <summary>Whether the free spin is still available.</summary>
    public bool IsAvailable() => spins == 0;

    public int GetSecondsUntilRefresh() => ServerClock.SecondsUntil(nextRefreshDate);
}
