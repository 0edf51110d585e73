/*
 * Turns chat calls into requests on the websocket and their replies into typed callbacks. A method
 * builds one message record, hands it to Ask with the callback, and returns the request, so the
 * caller can tie it to a scene object with CancelWith. Where the reply carries data, Answer.To
 * adds a function that reads it.
 */
using static EmberAndOath.Client.Module;

namespace EmberAndOath.Client;

/// <summary>
/// A refusal arrives as the name of a result in ServerResponseMessage.message, so these names must
/// stay equal to the server's.
/// </summary>
public enum ChatModuleResult { SUCCESS, INVALID_DATA, BLOCKED_BY_RECIPIENT, NEED_FRIENDSHIP, CONNECTION_FAILED, UNKNOWN_ERROR }

/// <summary>Chat. Five values address a channel: the other player, the match, the team, whether it is the spectators', the clan.</summary>
public static class ChatModule
{
    public static ClientMessage SendChat(
        string text, long recipientUserId, long matchId, int teamId, bool spectator, string? clanId, Action<ChatModuleResult> callback) =>
        Ask(new SendChatMessage(text, recipientUserId, matchId, teamId, spectator, clanId), callback);

    /// <summary>
    /// userId takes the place of SendChat's recipientUserId; the other four address values must
    /// match those used for sending.
    /// </summary>
    public static ClientMessage GetChat(
        long userId, long matchId, int teamId, bool spectator, string? clanId, Action<ChatModuleResult, List<ChatInfo>?> callback) =>
        Ask(new GetChatMessage(userId, matchId, teamId, spectator, clanId), Answer.To(callback, data =>
            data.Unpacked["chats"].As<List<ChatInfo>>()));

    /// <summary>Marks a private conversation as read, or closes it.</summary>
    public static ClientMessage UpdateConversation(long userId, bool close, Action<ChatModuleResult>? callback = null) =>
        Ask(new UpdateConversationMessage(userId, close), callback);

    public static ClientMessage VoiceChatRequest(
        long recipientUserId, VoiceChatRequest voiceChatRequest, Action<ChatModuleResult> callback) =>
        Ask(new VoiceChatRequestMessage(recipientUserId, voiceChatRequest), callback);
}

public static class ChatModuleResultMethods
{
    public static LocKey GetLocKey(this ChatModuleResult result) => ResultTexts.Of(result);
}
