/*
 * Asks the social endpoints for the voice chat's login and channel tokens and hands each on as
 * plain text. Tokens aren't kept, so each call sends a new request.
 */
using static EmberAndOath.Client.Service;

namespace EmberAndOath.Client;

public enum VoiceChatServiceResult { SUCCESS = 0, INVALID_DATA = 1, CONNECTION_FAILED = 2, UNKNOWN_ERROR = 3 }

/// <summary>Fetches the access tokens for the voice chat.</summary>
public static class VoiceChatService
{
    public static void GetLoginAccessToken(Action<VoiceChatServiceResult, string?> callback) =>
        Post("/api/social/getLoginAccessToken", null, Answer.To(callback, reply => reply.Data.Text));

    /// <summary>
    /// The token is requested for one named channel, so another channel needs a call of its own.
    /// </summary>
    public static void GetJoinChannelAccessToken(string channelName, Action<VoiceChatServiceResult, string?> callback) =>
        Post("/api/social/getJoinChannelAccessToken", new { channelName }, Answer.To(callback, reply => reply.Data.Text));

    public static LocKey GetLocKey(this VoiceChatServiceResult result) => ResultTexts.Of(result);
}
