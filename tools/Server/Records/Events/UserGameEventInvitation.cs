/*
 * Holds an invitation to one serie of an event; UserInfo files it by event, serie and id.
 */
namespace EmberAndOath.Server;

public sealed class UserGameEventInvitation
{
    [JsonProperty("_id")] public string id = "";
    public long userId;
    public GameEventType gameEventType;
    public int serie;
    public List<long> invitedUserIds = [];
    public List<GameEventInvitationState> states = [];
}
