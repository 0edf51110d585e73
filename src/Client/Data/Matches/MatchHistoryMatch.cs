namespace EmberAndOath.Client;

/// <summary>A finished match.</summary>
public sealed class MatchHistoryMatch
{
    public long matchId;
    public int version;
    public long creationDate;
    public List<long> userIds = [];
    public GameSettings gameSettings = new();

    /// <summary>By user id.</summary>
    public Dictionary<long, int> positions = [];

    /// <summary>The data of its replay.</summary>
    public string? json;

    /// <summary>Returns -1 if the player has no position.</summary>
    public int GetPosition(long userId) => positions.GetValueOrDefault(userId, -1);
}
