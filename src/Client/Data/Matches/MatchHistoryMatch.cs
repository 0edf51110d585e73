namespace EmberAndOath.Client;

/// <summary>A match that was played.</summary>
public sealed class MatchHistoryMatch
{
    public long matchId;
    public int version;
    public long creationDate;
    public List<long> userIds = [];
    public GameSettings gameSettings = new();

    /// <summary>By user id.</summary>
    public Dictionary<long, int> positions = [];

    /// <summary>What its replay is made from.</summary>
    public string? json;

    /// <summary>-1 for somebody who has no place in it.</summary>
    public int GetPosition(long userId) => positions.GetValueOrDefault(userId, -1);
}
