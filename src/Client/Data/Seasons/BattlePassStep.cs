/*
 * Pairs the progress that a step requires with its free and paid reward.
 */
namespace EmberAndOath.Client;

public sealed class BattlePassStep
{
    public int progressRequired;
    public BattlePassReward? freeReward, paidReward;

    /// <summary>
    /// A track without a reward is null, and OfType drops it.
    /// </summary>
    public List<BattlePassReward> GetHighlightedRewards() =>
        [.. new[] { freeReward, paidReward }.OfType<BattlePassReward>().Where(reward => reward.highlight)];
}
