using Newtonsoft.Json;

namespace EmberAndOath.Client;

/// <summary>An invitation to a friendly match.</summary>
public sealed class MatchRequest
{
    public long userId;
    public string alias = "";

    /// <summary>Whether the whole clan was invited.</summary>
    public bool clan;
    public long matchId;

    /// <summary>Read when the invitation arrived, and not when a screen takes it.</summary>
    private readonly long arrival = ServerClock.Now;

    /// <summary>Whether nobody waits for the answer any more: the sender was seen elsewhere, is blocked, or has waited for too long.</summary>
    [JsonIgnore]
    public bool HasEnded => ServerClock.Now - arrival > 10 * ServerClock.MINUTE || HasSenderLeft
        || InformationController.SignedInUser?.policyInfo.blockedUserIds.Contains(userId) == true;

    // When the invitation arrives, the sender's last known presence may still be from just before he began to wait. The player's clock
    // lags behind by the time that the server's answer took, so a few seconds don't count.
    private bool HasSenderLeft => InformationController.Instance.UserPresences.GetValueOrDefault(userId)
        is { state: not (PresenceState.QUEUE or PresenceState.MATCH_LOBBY) } presence && presence.lastSeenDate > arrival + 3 * ServerClock.SECOND;
}
