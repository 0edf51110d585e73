/*
 * Plain data of a request for cards of one type; the id is called _id in JSON.
 */
using Newtonsoft.Json;

namespace EmberAndOath.Server;

public sealed class UserClanCardRequest
{
    [JsonProperty("_id")] public string id = "";
    public long userId;
    public string clanId = "";
    public CardType cardType;
    public int requestedAmount, donatedAmount;
    public long creationDate;
}
