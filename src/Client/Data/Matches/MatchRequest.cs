using Newtonsoft.Json;

namespace EmberAndOath.Client;

/// <summary>An invitation to a friendly match.</summary>
public sealed class MatchRequest
{
    public long userId;
    public string alias = "";

    /// <summary>Whether the whole clan was invited.</summary>
    public bool clan;
    public long matchId;

    /// <summary>Read when the invitation arrived, and not when a screen takes it.</summary>
    private readonly long arrival = ServerClock.Now;

    /// <summary>Whoever has invited is hardly still waiting.</summary>
    [JsonIgnore]
    public bool HasEnded => ServerClock.Now - arrival > 2 * ServerClock.MINUTE;
}
