/*
 * Records finished matches in the world's Archive and answers requests for the history and for
 * single replays. The list runs from oldest to newest: MatchEnded appends and trims at the front,
 * and GetMatches reads from the end.
 */
namespace EmberAndOath.Server;

/// <summary>Keeps the last matches that were played here.</summary>
public sealed class PlayedMatches : Area
{
    private const int KEPT = 60, LISTED = 20;

    private List<PlayedMatch> All => World.Part<Archive>().matches;

    public override void MatchEnded(EndedMatch match)
    {
        All.Add(PlayedMatch.Of(match.MatchId, Now, match.Settings, match.Game, match.StartJson, match.ActionJsons));
        // With 61 entries this removes the first one; with 60 or fewer the count is 0 and nothing
        // goes.
        All.RemoveRange(0, Math.Max(0, All.Count - KEPT));
    }

    [Handles("/api/matches/getMatches")]
    private Reply GetMatches(long userId)
    {
        // Invented matches go in at the front, so they rank as the oldest and are the first to be
        // trimmed when a match ends.
        if (World.FindUser(userId) is { } user)
            All.InsertRange(0, Get<InventedMatches>().TakeFor(user));
        // The copy made by "with" drops the bulky replay from the list while the archived entry
        // keeps it for GetMatch.
        return Reply.Body(new
        {
            matches = All.Where(match => match.userIds.Contains(userId)).TakeLast(LISTED).Select(match => match with { json = null }),
        });
    }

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
}
