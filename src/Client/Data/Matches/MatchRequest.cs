namespace EmberAndOath.Client;

/// <summary>An invitation to a friendly match.</summary>
public sealed class MatchRequest
{
    public long userId;
    public string alias = "";

    /// <summary>Whether the whole clan was invited.</summary>
    public bool clan;
    public long matchId;
}
