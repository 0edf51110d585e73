/*
 * Fetches a user's match history or a single match with GET requests. Both go through the private
 * Get, which builds the address and raises the limit on the answer's size, and then through Send,
 * which maps the status to a result. The replies are read at their top level, without Data.
 */
using static EmberAndOath.Client.Service;

namespace EmberAndOath.Client;

public enum ReplayServiceResult { SUCCESS = 0, INVALID_DATA = 1, REPLAY_NOT_FOUND = 2, CONNECTION_FAILED = 3, UNKNOWN_ERROR = 4 }

/// <summary>Finished matches and their replays.</summary>
public static class ReplayService
{
    /// <summary>Bytes. A replay holds every action of every round, and isn't packed.</summary>
    private const int LARGEST_REPLAY = 16 << 20;

    public static void GetMatches(
        long userId, Action<ReplayServiceResult, List<MatchHistoryMatch>?> callback, SceneObject? cancelWithObject = null) =>
        Send(Get("/api/matches/getMatches", new { userId }),
            Answer.To(callback, reply => reply["matches"].As<List<MatchHistoryMatch>>()), cancelWithObject);

    public static void GetMatch(
        long matchId, Action<ReplayServiceResult, MatchHistoryMatch?> callback, SceneObject? cancelWithObject = null) =>
        Send(Get("/api/matches/getMatch", new { matchId }), Answer.To(callback, reply => reply.As<MatchHistoryMatch>()), cancelWithObject);

    public static LocKey GetLocKey(this ReplayServiceResult result) => ResultTexts.Of(result);

    private static WebRequest Get(string path, object query)
    {
        WebRequest request = WebRequest.Get(RequestManager.ReplaysUrlFor(path, Texts(query)));
        // Has to be set before the request is handed to Send. The limit is 16 × 1,048,576 =
        // 16,777,216 bytes and applies to the list of matches too.
        request.LargestAnswer = LARGEST_REPLAY;
        return request;
    }
}
