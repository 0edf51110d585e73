/*
 * Reports, blocks and unblocks players through posts that answer with a bare result. Nothing about
 * blocked players is remembered here, so a caller has to update its own list once the callback
 * gives SUCCESS.
 */
using static EmberAndOath.Client.Service;

namespace EmberAndOath.Client;

public enum PolicyServiceResult { SUCCESS = 0, INVALID_DATA = 1, CONNECTION_FAILED = 2, UNKNOWN_ERROR = 3 }

/// <summary>Reporting and blocking other players.</summary>
public static class PolicyService
{
    /// <param name="matchId">0 outside a match.</param>
    public static void Report(long reportedUserId, long matchId, ReportReason reason, string text, Action<PolicyServiceResult> callback) =>
        Post("/api/policy/report", new { reportedUserId, matchId, reason, text }, callback);

    /// <summary>
    /// Shares the AboutUser body with UnblockUser; only the path tells the two apart.
    /// </summary>
    public static void BlockUser(long userId, Action<PolicyServiceResult> callback) =>
        Post("/api/policy/blockUser", new AboutUser(userId), callback);

    public static void UnblockUser(long userId, Action<PolicyServiceResult> callback) =>
        Post("/api/policy/unblockUser", new AboutUser(userId), callback);

    public static LocKey GetLocKey(this PolicyServiceResult result) => ResultTexts.Of(result);
}
