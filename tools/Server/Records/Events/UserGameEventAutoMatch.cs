/*
 * Holds a user's automatic match entry for one serie of an event.
 */
namespace EmberAndOath.Server;

public sealed class UserGameEventAutoMatch
{
    [JsonProperty("_id")] public string id = "";
    public long userId;
    public GameEventType gameEventType;
    public int serie;
}
