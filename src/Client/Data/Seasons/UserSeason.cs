namespace EmberAndOath.Client;

/// <summary>The player's results in one season.</summary>
public sealed class UserSeason : RankedResults
{
    public long userId;
    public int season;

    /// <summary>The player's group in the leaderboard.</summary>
    public int group;

    // Known once the season is over
    public int position;
    public int hardCurrencyReward;
    public bool rewardClaimed;
}
