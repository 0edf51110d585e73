namespace EmberAndOath.Server;

/// <summary>Each of the two has a copy, under the other's id.</summary>
public sealed record UserFriendship
{
    [JsonProperty("_id")] public string id = "";
    public long inviterUserId, invitedUserId;
    public FriendshipState state;
}
