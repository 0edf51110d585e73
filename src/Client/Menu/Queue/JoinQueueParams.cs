namespace EmberAndOath.Client;

/// <summary>The match that a player wants to join, and the teammates.</summary>
public sealed class JoinQueueParams
{
    public QueueType queueType;

    /// <summary>Joins although the player is still in a running match.</summary>
    public bool force;
    public MapType? mapType;

    /// <summary>Any member of the player's clan may become the teammate.</summary>
    public bool clan;
    public List<long> teammateUserIds = [];

    /// <summary>The name of the teammate whose invitation the player has accepted. He waits in the queue, unless he has left it.</summary>
    public string? inviter;
    public string? eliminationMatchId;

    /// <summary>Whether the server sends invitations to the teammates.</summary>
    public bool notify;

    public bool WaitsForTeammate => clan || teammateUserIds.Count > 0;
}
