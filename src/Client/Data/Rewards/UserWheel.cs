namespace EmberAndOath.Client;

/// <summary>The player's wheel of fortune. The server has already decided where each spin ends.</summary>
public sealed class UserWheel
{
    public long userId;
    public List<WheelReward> rewards = [];

    /// <summary>The sector that each spin wins, the first spin first.</summary>
    public List<int> rewardIndexes = [];
    public int spins;
    public bool duplicated;
    public long nextRefreshDate;

    /// <summary>Whether the free spin is still there.</summary>
    public bool IsAvailable() => spins == 0;

    public int GetSecondsUntilRefresh() => ServerClock.SecondsUntil(nextRefreshDate);
}
