/*
 * Reads ranges and single ranks from the leaderboards, with GET requests whose parameters travel
 * in the query. A caller builds a board's name with one of the name methods and passes it to
 * GetUserRange, GetClanRange or GetRank. Send maps the status to a result as for the other
 * services, but the replies are read at their top level, without Data.
 */
using static EmberAndOath.Client.Service;

namespace EmberAndOath.Client;

public enum LeaderboardServiceResult { SUCCESS = 0, INVALID_DATA = 1, RANK_NOT_FOUND = 2, CONNECTION_FAILED = 3, UNKNOWN_ERROR = 4 }

/// <summary>Leaderboards of players and clans. Positions count from 0 over the whole board.</summary>
public static class LeaderboardService
{
    public static string GetUserPointsLeaderboardName() => "user:points";

    public static string GetUserLevelLeaderboardName() => "user:level";

    /// <summary>
    /// Season 3 and group 12 give "user:season:3:12". The server has to know the same scheme, so
    /// order and separators matter.
    /// </summary>
    public static string GetUserSeasonLeaderboardName(int season, int group) => $"user:season:{season}:{group}";

    /// <summary>
    /// The event type goes in as its text form, so renaming a GameEventType member would change the
    /// board's name.
    /// </summary>
    public static string GetGameEventLeaderboardName(GameEventType gameEventType, int serie, int phase, int group) =>
        $"gameEvent:{gameEventType}:{serie}:{phase}:{group}";

    public static string GetClanPointsLeaderboardName() => "clan:points";

    public static string GetClanSeasonLeaderboardName(int season) => $"clan:season:{season}";

    public static void GetUserRange(
        string leaderboardName, int limit, int skip, Action<LeaderboardServiceResult, UserLeaderboardInfo?> callback,
        SceneObject? cancelWithObject = null) =>
        Send(Get("/api/v2/leaderboards/getUserRange", new { leaderboardName, limit, skip }), Answer.To(callback, reply =>
        {
            UserLeaderboardInfo board = reply.As<UserLeaderboardInfo>();
            board.entries = reply["entries"].As<List<UserLeaderboardEntry>>();
            // Positions come from the order of the list: with skip 20, the first entry gets 20 and
            // the third 22. Sorting or filtering the entries before this loop would give wrong
            // positions.
            for (int i = 0; i < board.entries.Count; i++)
                board.entries[i].position = skip + i;
            return board;
        }), cancelWithObject);

    public static void GetClanRange(
        string leaderboardName, int limit, int skip, Action<LeaderboardServiceResult, ClanLeaderboardInfo?> callback,
        SceneObject? cancelWithObject = null) =>
        Send(Get("/api/v2/leaderboards/getClanRange", new { leaderboardName, limit, skip }), Answer.To(callback, reply =>
        {
            ClanLeaderboardInfo board = reply.As<ClanLeaderboardInfo>();
            board.entries = reply["entries"].As<List<ClanLeaderboardEntry>>();
            // The same count as for users, starting at skip; an empty page leaves the loop without
            // a step.
            for (int i = 0; i < board.entries.Count; i++)
                board.entries[i].position = skip + i;
            return board;
        }), cancelWithObject);

    /// <summary>Gives position and score of a player or a clan, by its id.</summary>
    public static void GetRank(
        string leaderboardName, string entryId, Action<LeaderboardServiceResult, long, int> callback,
        SceneObject? cancelWithObject = null) =>
        Send(Get("/api/v2/leaderboards/getRank", new { leaderboardName, entryId }),
            Answer.To(callback, reply => (reply["rank"].As<long>(), reply["score"].As<int>())), cancelWithObject);

    public static LocKey GetLocKey(this LeaderboardServiceResult result) => ResultTexts.Of(result);

    /// <summary>
    /// Texts formats numbers independently of the device's culture and turns null into an empty
    /// text.
    /// </summary>
    private static WebRequest Get(string path, object query) => WebRequest.Get(RequestManager.LeaderboardsUrlFor(path, Texts(query)));
}
