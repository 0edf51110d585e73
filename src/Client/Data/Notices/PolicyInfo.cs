/*
 * Keeps the player's penalties and blocked users, and answers from the penalties whether a ban
 * applies and for how long. A timed ban is reduced by EndOf to one end date, which is compared
 * with the server clock, so it lapses without any change to the list. Permanent bans are found by
 * their type alone, whatever their dates.
 */
using static EmberAndOath.Rules.PenaltyType;

namespace EmberAndOath.Client;

/// <summary>What the player is banned from, and whom the player has blocked.</summary>
public sealed class PolicyInfo : IClearable
{
    public List<PenaltyInfo> penalties = [];
    public HashSet<long> blockedUserIds = [];

    private long ChatBanEnd => EndOf(BEHAVIOR_CHAT_BAN);
    private long OnlineBanEnd => EndOf(BEHAVIOR_ONLINE_BAN, CHEAT_ONLINE_BAN, SURRENDER_ONLINE_BAN);
    private long FfaBanEnd => EndOf(FFA_TEMPORARY_BAN);

    public void Clear()
    {
        penalties.Clear();
        blockedUserIds.Clear();
    }

    public bool HasChatBan() => ChatBanEnd > ServerClock.Now;

    public int GetChatBanRemainingSeconds() => ServerClock.SecondsUntil(ChatBanEnd);

    public bool HasTemporaryOnlineBan() => OnlineBanEnd > ServerClock.Now;

    public bool HasOnlineBan() => HasTemporaryOnlineBan() || HasPermanentOnlineBan();

    /// <summary>
    /// Covers timed bans only, so check HasPermanentOnlineBan separately.
    /// </summary>
    public int GetOnlineBanRemainingSeconds() => ServerClock.SecondsUntil(OnlineBanEnd);

    public bool HasTemporaryFfaBan() => FfaBanEnd > ServerClock.Now;

    public int GetFfaBanRemainingSeconds() => ServerClock.SecondsUntil(FfaBanEnd);

    public bool HasPermanentOnlineBan() => penalties.Exists(penalty => penalty.penaltyType is BEHAVIOR_PERMANENT_BAN or CHEAT_PERMANENT_BAN);

    /// <summary>
    /// Overlapping bans last until the latest end. Without a match, DefaultIfEmpty supplies 0, so
    /// Max doesn't throw and no ban applies.
    /// </summary>
    private long EndOf(params PenaltyType[] types) =>
        penalties.Where(penalty => types.Contains(penalty.penaltyType)).Select(penalty => penalty.endDate).DefaultIfEmpty().Max();
}

public sealed class PenaltyInfo
{
    public long penaltyId;
    public PenaltyType penaltyType;
    public long startDate, endDate;
}
