/*
 * Plain data linking a user, a clan and a request type.
 */
namespace EmberAndOath.Server;

public sealed class UserClanRequest
{
    [JsonProperty("_id")] public string id = "";
    public long userId;
    public string clanId = "";
    public ClanRequestType type;
    public long creationDate;
}
