/*
 * Holds who invited whom and the friendship's state; JSON stores its id as "_id".
 */
using Newtonsoft.Json;

namespace EmberAndOath.Client;

public sealed class UserFriendship
{
    [JsonProperty("_id")] public string id = "";
    public long inviterUserId, invitedUserId;
    public FriendshipState state;
}
