namespace EmberAndOath.Server;

/// <summary>An entry of the match history, with the data of its replay.</summary>
public sealed record PlayedMatch
{
    private const int REPLAY_VERSION = 7;

    public long matchId, creationDate;
    public int version = REPLAY_VERSION;
    public List<long> userIds = [];
    public GameSettings gameSettings = new();
    public Dictionary<long, int> positions = [];
    public string? json;

    /// <param name="end">The state in which it ended.</param>
    public static PlayedMatch Of(long matchId, long date, GameSettings settings, Game end, string startJson, IEnumerable<string> rounds) => new()
    {
        matchId = matchId, creationDate = date, gameSettings = settings,
        userIds = [.. end.Players.Select(player => player.UserId)],
        positions = end.Players.ToDictionary(player => player.UserId, player => player.Position),
        json = Json.Write(new { gameJson = startJson, matchActions = rounds }),
    };
}
