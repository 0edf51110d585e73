/*
 * Holds a player's progress and claimed rewards for one season's battle pass.
 */
namespace EmberAndOath.Server;

public sealed class UserBattlePass
{
    public long userId;
    public int season, step, progress;
    public bool paid;
    public HashSet<int> freeRewardsClaimed = [], paidRewardsClaimed = [];
}
