using Newtonsoft.Json;

namespace EmberAndOath.Server;

/// <summary>One match of an elimination's bracket. A side that isn't known yet, or that was eliminated, has a 0 for each of its players.</summary>
public sealed class Pairing
{
    public string id = "";
    public int round, index;
    public List<long> top = [], bottom = [];
    public GameEventEliminationMatchState state;
    public long matchId;

    /// <summary>The users who have queued for it.</summary>
    public HashSet<long> came = [];

    [JsonIgnore] public bool IsPending => state == GameEventEliminationMatchState.PENDING;

    [JsonIgnore]
    public List<long>? Winners => state switch
    {
        GameEventEliminationMatchState.TOP_WINS or GameEventEliminationMatchState.TOP_WINS_BY_DEFAULT => top,
        GameEventEliminationMatchState.BOTTOM_WINS or GameEventEliminationMatchState.BOTTOM_WINS_BY_DEFAULT => bottom,
        _ => null,
    };

    [JsonIgnore] public List<long>[] Sides => [top, bottom];
}
