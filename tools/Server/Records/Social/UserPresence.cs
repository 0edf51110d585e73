/*
 * Plain data of a user's presence, which starts OFFLINE without details.
 */
namespace EmberAndOath.Server;

public sealed class UserPresence
{
    public PresenceState state = PresenceState.OFFLINE;
    public long lastSeenDate;
    public JObject data = [];
}
