/*
 * Replaces a user's presence on each change and pushes it to the friends and clan mates that
 * AcquaintancesOf finds. Connecting and disconnecting go through the same Change method as the
 * state that a client reports.
 */
namespace EmberAndOath.Server;

/// <summary>Who is online and doing what, told to friends and clan mates.</summary>
public sealed class Presences : Area
{
    /// <summary>By user id, as answers contain them.</summary>
    public static Dictionary<long, UserPresence> Of(IEnumerable<User> users) => users.ToDictionary(user => user.Id, user => user.presence);

    /// <summary>
    /// Union lists a friend who is also a clan mate once.
    /// </summary>
    public IEnumerable<User> AcquaintancesOf(User user) =>
        World.FriendsOf(user).Union(World.MembersOf(World.ClanOf(user))).Where(other => other != user);

    public override void Start()
    {
        // Made-up users are left out, so they keep the state they were stored with.
        foreach (User user in World.Users.Where(user => !user.isMadeUp))
            user.presence.state = PresenceState.OFFLINE;
    }

    public override void Welcome(User user) => user.presence.lastSeenDate = Now;

    public override void Connected(User user)
    {
        // Someone who hides their status stays offline on connecting, and nothing is pushed.
        if (user.presence.state == PresenceState.OFFLINE && !user.info.userSetting.hideOnlineStatus)
            Change(user, PresenceState.MENU);
    }

    public override void Disconnected(User user) => Change(user, PresenceState.OFFLINE);

    [Handles("UPDATE_PRESENCE")]
    public void Change(User user, PresenceState state, JObject? data = null)
    {
        user.presence = new() { state = state, lastSeenDate = Now, data = data ?? [] };
        Push.Presence(AcquaintancesOf(user), user);
    }
}
