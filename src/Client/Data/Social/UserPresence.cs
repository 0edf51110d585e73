namespace EmberAndOath.Client;

/// <summary>What another player is doing.</summary>
public sealed class UserPresence
{
    public PresenceState state;
    public long lastSeenDate;

    /// <summary>Its members depend on the state.</summary>
    public Dictionary<string, object?> data = [];
}
