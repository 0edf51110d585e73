namespace EmberAndOath.Server;

/// <summary>Keeps the last matches that were played here, each with what its replay is made from.</summary>
public sealed class PlayedMatches : Area
{
    private const int REPLAY_VERSION = 7, KEPT = 60, LISTED = 20;

    private List<PlayedMatch> All => World.Part<Archive>().matches;

    public override void MatchEnded(EndedMatch match)
    {
        All.Add(new PlayedMatch
        {
            matchId = match.MatchId, version = REPLAY_VERSION, creationDate = Now, gameSettings = match.Settings,
            userIds = [.. match.Results.Keys.Select(user => user.Id)],
            positions = match.Game.Players.ToDictionary(player => player.UserId, player => player.Position),
            json = Json.Write(new { gameJson = match.StartJson, matchActions = match.ActionJsons }),
        });
        All.RemoveRange(0, Math.Max(0, All.Count - KEPT));
    }

    [Handles("/api/matches/getMatches")]
    private Reply GetMatches(long userId) =>
        Reply.Body(new { matches = All.Where(match => match.userIds.Contains(userId)).TakeLast(LISTED).Select(match => match with { json = null }) });

    [Handles("/api/matches/getMatch")]
    private Reply GetMatch(long matchId)
    {
        PlayedMatch? played = All.Find(match => match.matchId == matchId);
        Require(played != null, Result.REPLAY_NOT_FOUND);
        return Reply.Body(played);
    }

    public sealed class Archive
    {
        public List<PlayedMatch> matches = [];
    }

    public sealed record PlayedMatch
    {
        public long matchId, creationDate;
        public int version;
        public List<long> userIds = [];
        public GameSettings gameSettings = new();
        public Dictionary<long, int> positions = [];
        public string? json;
    }
}
