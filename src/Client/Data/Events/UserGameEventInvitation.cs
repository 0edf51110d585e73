using Newtonsoft.Json;

namespace EmberAndOath.Client;

/// <summary>An invitation to form a team for an event.</summary>
public sealed class UserGameEventInvitation : IClearable
{
    [JsonProperty("_id")] public string id = "";

    /// <summary>The player who sent the invitation.</summary>
    public long userId;
    public GameEventType gameEventType;
    public int serie;
    public List<long> invitedUserIds = [];

    /// <summary>In the order of <see cref="invitedUserIds"/>.</summary>
    public List<GameEventInvitationState> states = [];

    public void Clear()
    {
        invitedUserIds.Clear();
        states.Clear();
    }

    public bool IsWaitingOrAccepted() => invitedUserIds.Zip(states).Any(invited =>
        invited.First == InformationController.LocalUserId
        && invited.Second is GameEventInvitationState.INVITED or GameEventInvitationState.ACCEPTED);
}
