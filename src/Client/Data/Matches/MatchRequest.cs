namespace EmberAndOath.Client;

/// <summary>An invitation to a friendly match.</summary>
public sealed class MatchRequest
{
    public long userId;
    public string alias = "";

    /// <summary>It went to the whole clan.</summary>
    public bool clan;
    public long matchId;
}
