namespace EmberAndOath.Client;

/// <summary>Where a number of trophies lies on the road: rewards stand at equal distances, and all else between them.</summary>
/// <param name="thresholds">The trophies of the rewards, rising.</param>
public sealed class RoadScale(List<int> thresholds)
{
    public const float REWARD_SEPARATION = 700;

    public float Length => thresholds.Count * REWARD_SEPARATION;

    public int MaxRewardPoints => thresholds.LastOrDefault();

    public float GetLengthForTrophies(int trophies)
    {
        if (thresholds.Count == 0)
            return 0;

        int next = thresholds.FindIndex(threshold => threshold > trophies) is >= 0 and var found ? found : thresholds.Count - 1;
        int lower = next > 0 ? thresholds[next - 1] : 0, upper = thresholds[next];
        return next * REWARD_SEPARATION + (upper == lower ? REWARD_SEPARATION : (trophies - lower) * REWARD_SEPARATION / (upper - lower));
    }
}
