/*
 * Tracks a request that has two independent ends: its time runs out, or enough copies are donated.
 */
using Newtonsoft.Json;

namespace EmberAndOath.Client;

/// <summary>A member asks the clan for cards of one kind.</summary>
public sealed class UserClanCardRequest
{
    [JsonProperty("_id")] public string id = "";
    public long userId;
    public string clanId = "";
    public CardType cardType;
    public int requestedAmount, donatedAmount;
    public long creationDate;

    /// <summary>
    /// Read from the current configuration on each call, so a changed duration also moves the end
    /// of requests that are already open.
    /// </summary>
    private long EndDate => creationDate + InformationController.Instance.GameData.clanCardRequestDurationInSeconds * ServerClock.SECOND;

    public bool IsActive() => ServerClock.Now < EndDate;

    public bool IsComplete() => donatedAmount >= requestedAmount;

    public int GetRemainingTimeSeconds() => ServerClock.SecondsUntil(EndDate);
}
