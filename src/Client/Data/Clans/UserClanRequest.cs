using Newtonsoft.Json;

namespace EmberAndOath.Client;

/// <summary>The player's own request to join a clan, or a clan's invitation.</summary>
public sealed class UserClanRequest
{
    [JsonProperty("_id")] public string id = "";
    public long userId;
    public string clanId = "";
    public ClanRequestType type;
    public long creationDate;
}
