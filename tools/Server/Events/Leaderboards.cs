/*
 * Answers requests for a page of a leaderboard or for one entry's rank. The colon-separated name
 * chooses how scores are found: Players handles users and tournament teams, Clans adds up the
 * members' scores. Both return the full board with the best first, and Page or GetRank then takes
 * its part. Nothing is kept between requests, so each one sorts the whole board again.
 */
namespace EmberAndOath.Server;

/// <summary>A player or a team, and their score.</summary>
public sealed record BoardRow(List<long> UserIds, int Score);

/// <summary>Leaderboards, computed from the records at each request.</summary>
public sealed class Leaderboards : Area
{
    public override void Record(Recorder recorder)
    {
        recorder.Keep("bestPlayers", Account.VETERAN, "/api/v2/leaderboards/getUserRange",
            new { leaderboardName = "user:points", limit = 100, skip = 0 });
        recorder.Keep("bestClans", Account.VETERAN, "/api/v2/leaderboards/getClanRange",
            new { leaderboardName = "clan:points", limit = 100, skip = 0 });
    }

    [Handles("/api/v2/leaderboards/getUserRange")]
    private Reply GetUserRange(string leaderboardName, int limit, int skip) => Page(Players(leaderboardName), limit, skip, row =>
        new { users = World.FindUsers(row.UserIds).Select(user => user.AsRow()), score = row.Score });

    [Handles("/api/v2/leaderboards/getClanRange")]
    private Reply GetClanRange(string leaderboardName, int limit, int skip) => Page(Clans(leaderboardName), limit, skip, row =>
        new { clanId = row.Clan.id, row.Clan.name, row.Clan.shieldAvatarType, row.Clan.shieldColor, row.Clan.memberCount, score = row.Score });

    [Handles("/api/v2/leaderboards/getRank")]
    private Reply GetRank(string leaderboardName, string entryId)
    {
        // Entries are identified by text: a clan by its id, a row of players by their ids joined
        // with colons in the row's order, such as 7:12.
        List<(string Id, int Score)> board = leaderboardName.StartsWith("clan:", StringComparison.Ordinal)
            ? Clans(leaderboardName).ConvertAll(row => (row.Clan.id, row.Score))
            : Players(leaderboardName).ConvertAll(row => (string.Join(':', row.UserIds), row.Score));
        int rank = board.FindIndex(entry => entry.Id == entryId);
        Require(rank >= 0, Result.RANK_NOT_FOUND);
        // The rank counts from 0, so the leader has rank 0.
        return Reply.Body(new { rank, score = board[rank].Score });
    }

    /// <summary>
    /// The total counts the whole board, not the page. Skipping past the end gives an empty page,
    /// not a refusal.
    /// </summary>
    private static Reply Page<TRow>(List<TRow> rows, int limit, int skip, Func<TRow, object> describe) =>
        Reply.Body(new { totalCount = rows.Count, entries = rows.Skip(skip).Take(limit).Select(describe) });

    /// <summary>
    /// Both the words and the number of parts must fit. For example, user:season:3:2 means group 2
    /// of season 3, and gameEvent:TOURNAMENT_2V2:4:0:1 means serie 4, phase 0, group 1. A number
    /// that can't be parsed, or an event that isn't a tournament, falls through to the refusal.
    /// </summary>
    private List<BoardRow> Players(string leaderboardName) => leaderboardName.Split(':') switch
    {
        ["user", "points"] => Rank(user => user.Stats.points),
        ["user", "level"] => Rank(user => user.Stats.level),
        ["user", "season", var number, var part] when int.TryParse(number, out int season) && int.TryParse(part, out int group) =>
            Rank(user => user.info.userSeasons.GetValueOrDefault(season) is { } own && own.group == group ? own.points : null),
        ["gameEvent", var name, var run, var step, var part] when Enum.TryParse(name, out GameEventType type)
            && int.TryParse(run, out int serie) && int.TryParse(step, out int phase) && int.TryParse(part, out int group)
            && GameData.Get(type) is { IsTournament: true } gameEvent =>
            Get<Tournaments>().Board(gameEvent, Get<Editions>().Of(gameEvent, serie), phase, group),
        _ => throw new Refusal(),
    };

    /// <summary>
    /// Unlike for users, a season's name has no group here. A member without a record for that
    /// season adds 0.
    /// </summary>
    private List<(Clan Clan, int Score)> Clans(string leaderboardName) => leaderboardName.Split(':') switch
    {
        ["clan", "points"] => RankClans(member => member.Stats.points),
        ["clan", "season", var number] when int.TryParse(number, out int season) =>
            RankClans(member => member.info.userSeasons.GetValueOrDefault(season)?.points ?? 0),
        _ => throw new Refusal(),
    };

    /// <param name="scoreOf">Null for a user who isn't on the board.</param>
    private List<BoardRow> Rank(Func<User, int?> scoreOf) =>
        [.. from user in World.Users
             let score = scoreOf(user)
             where score != null
             orderby score descending
             select new BoardRow([user.Id], score.Value)];

    /// <summary>
    /// Clans without points are left out, whereas users with a score of 0 stay on their board. The
    /// sort is stable, so equal clans keep the order of World.clans.
    /// </summary>
    private List<(Clan, int)> RankClans(Func<User, int> share) =>
        [.. from clan in World.clans.Values
             let score = World.MembersOf(clan).Sum(share)
             where score > 0
             orderby score descending
             select (clan, score)];
}
