namespace EmberAndOath.Client;

// Chat, channels and presence. A request for a voice chat also arrives, in the same form, from whoever asks.

public sealed record SendChatMessage(
    string text, long recipientUserId, long matchId, int teamId, bool spectator, string? clanId) : ClientMessage;
public sealed record GetChatMessage(long userId, long matchId, int teamId, bool spectator, string? clanId) : ClientMessage;
public sealed record UpdateConversationMessage(long userId, bool close) : ClientMessage;
public sealed record VoiceChatRequestMessage(long recipientUserId, VoiceChatRequest voiceChatRequest) : ClientMessage;
public sealed record SubscribeMessage(IReadOnlyList<string> channels) : ClientMessage;
public sealed record UnsubscribeMessage(IReadOnlyList<string> channels) : ClientMessage;
public sealed record UpdatePresenceMessage(PresenceState state, IReadOnlyDictionary<string, object?>? data) : ClientMessage;
