/*
 * Decides which rewards of a pass can be collected: the step must be reached, the track open, and
 * the step not yet in that track's claimed set.
 */
namespace EmberAndOath.Client;

/// <summary>The player's progress in one season's battle pass, which has a free and a paid track.</summary>
public sealed class UserBattlePass : IClearable
{
    public long userId;
    public int season;

    /// <summary>The highest step reached.</summary>
    public int step;
    public int progress;
    public bool paid;
    public HashSet<int> freeRewardsClaimed = [], paidRewardsClaimed = [];

    /// <summary>
    /// Empties only the claimed sets; step, progress and paid keep their values.
    /// </summary>
    public void Clear()
    {
        freeRewardsClaimed.Clear();
        paidRewardsClaimed.Clear();
    }

    public bool IsLocked(int step, bool paidReward) => this.step < step || (paidReward && !paid);

    public bool IsClaimed(int step, bool paidReward) => (paidReward ? paidRewardsClaimed : freeRewardsClaimed).Contains(step);

    public bool IsClaimable(int step, bool paidReward) => !IsLocked(step, paidReward) && !IsClaimed(step, paidReward);

    /// <summary>
    /// A step's number is its index in the list, so the first one is step 0. The null checks
    /// matter, as IsClaimable knows only numbers and would also accept a step that has no reward.
    /// </summary>
    public bool IsAnyStepClaimable(BattlePass battlePass) => battlePass.steps.Index().Any(each =>
        (each.Item.freeReward is not null && IsClaimable(each.Index, paidReward: false))
        || (each.Item.paidReward is not null && IsClaimable(each.Index, paidReward: true)));
}
