/*
 * Holds a player's penalties and blocked users.
 */
namespace EmberAndOath.Server;

public sealed class PolicyInfo
{
    public List<PenaltyInfo> penalties = [];
    public HashSet<long> blockedUserIds = [];

    /// <summary>
    /// True if a penalty of one of the given types ends after now. One that ends exactly at now no
    /// longer counts, and without types the answer is false.
    /// </summary>
    public bool IsUnder(long now, params PenaltyType[] types) =>
        penalties.Any(penalty => types.Contains(penalty.penaltyType) && penalty.endDate > now);
}

public sealed class PenaltyInfo
{
    public long penaltyId;
    public PenaltyType penaltyType;
    public long startDate, endDate;
}
