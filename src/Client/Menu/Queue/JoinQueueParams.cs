namespace EmberAndOath.Client;

/// <summary>Which match a player wants, and with whom.</summary>
public sealed class JoinQueueParams
{
    public QueueType queueType;

    /// <summary>Although the player is still in a running match.</summary>
    public bool force;
    public MapType? mapType;

    /// <summary>Beside any member of the player's clan.</summary>
    public bool clan;
    public List<long> teammateUserIds = [];
    public string? eliminationMatchId;

    /// <summary>The teammates are invited.</summary>
    public bool notify;

    public bool WaitsForTeammate => clan || teammateUserIds.Count > 0;
}
