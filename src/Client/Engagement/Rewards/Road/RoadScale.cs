namespace EmberAndOath.Client;

/// <summary>Converts trophies to a position on the road. Rewards have equal distances, and positions between them are interpolated.</summary>
/// <param name="thresholds">The required trophies of the rewards, in ascending order.</param>
public sealed class RoadScale(List<int> thresholds)
{
    public const float REWARD_SEPARATION = 700;

    public float Length => thresholds.Count * REWARD_SEPARATION;

    public int MaxRewardPoints => thresholds.LastOrDefault();

    public float GetLengthForTrophies(int trophies)
    {
        if (thresholds.Count == 0)
            return 0;

        int next = thresholds.FindIndex(threshold => threshold > trophies);
        if (next < 0)
            next = thresholds.Count - 1;

        int lower = next > 0 ? thresholds[next - 1] : 0;
        int upper = thresholds[next];
        float beyondLower = upper == lower ? REWARD_SEPARATION : (trophies - lower) * REWARD_SEPARATION / (upper - lower);
        return next * REWARD_SEPARATION + beyondLower;
    }
}
