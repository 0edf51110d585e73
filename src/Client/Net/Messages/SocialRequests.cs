namespace EmberAndOath.Client;

// Chat, channels and presence. The server pushes another player's request for a voice chat in the same form.

public sealed record SendChatMessage(
    string text, long recipientUserId, long matchId, int teamId, bool spectator, string? clanId) : ClientMessage;
public sealed record GetChatMessage(long userId, long matchId, int teamId, bool spectator, string? clanId) : ClientMessage;
public sealed record UpdateConversationMessage(long userId, bool close) : ClientMessage;
public sealed record VoiceChatRequestMessage(long recipientUserId, VoiceChatRequest voiceChatRequest) : ClientMessage;
public sealed record SubscribeMessage(IReadOnlyList<string> channels) : ClientMessage;
public sealed record UnsubscribeMessage(IReadOnlyList<string> channels) : ClientMessage;
public sealed record UpdatePresenceMessage(PresenceState state, IReadOnlyDictionary<string, object?>? data) : ClientMessage;
