namespace EmberAndOath.Client;

/// <summary>How the player did in one season.</summary>
public sealed class UserSeason : RankedResults
{
    public long userId;
    public int season;

    /// <summary>Of the leaderboard.</summary>
    public int group;

    // Known once the season is over
    public int position;
    public int hardCurrencyReward;
    public bool rewardClaimed;
}
