/*
 * Plain data of a user's season, added to the fields of MatchCounts.
 */
namespace EmberAndOath.Server;

public sealed class UserSeason : MatchCounts
{
    public long userId;
    public int season, group;
    public int position, hardCurrencyReward;
    public bool rewardClaimed;
}
