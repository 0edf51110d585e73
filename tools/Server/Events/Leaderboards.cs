namespace EmberAndOath.Server;

/// <summary>Rankings, worked out from the records whenever they are asked for.</summary>
public sealed class Leaderboards : Area
{
    [Handles("/api/v2/leaderboards/getRank")]
    private Reply GetRank(string leaderboardName, string entryId)
    {
        List<(string Id, int Score)> board = [.. Entries(leaderboardName).OrderByDescending(entry => entry.Score)];
        int rank = board.FindIndex(entry => entry.Id == entryId);
        Require(rank >= 0);
        return Reply.Body(new { rank, score = board[rank].Score });
    }

    private IEnumerable<(string Id, int Score)> Entries(string leaderboardName) => leaderboardName.Split(':') switch
    {
        ["user", "points"] => World.users.Values.Select(user => ($"{user.Id}", user.Stats.points)),
        ["user", "season", var number, var part] when int.TryParse(number, out int season) =>
            from user in World.users.Values
            let own = user.info.userSeasons.GetValueOrDefault(season)
            where $"{own?.@group}" == part
            select ($"{user.Id}", own.points),
        _ => throw new Refusal(),
    };
}
