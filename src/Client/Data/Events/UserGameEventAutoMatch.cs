using Newtonsoft.Json;

namespace EmberAndOath.Client;

/// <summary>The player's request to be put into any team of an event.</summary>
public sealed class UserGameEventAutoMatch
{
    [JsonProperty("_id")] public string id = "";
    public long userId;
    public GameEventType gameEventType;
    public int serie;
}
