/*
 * Carries the actions, emotes, alerts and pongs of players and spectators to the server during a
 * match. Each record names its match, and where it can also arrive as a push, userId tells whose
 * it is. Such a push is built by ParseMessage and doesn't pass through Send, so its Callback and
 * Asker are null and its SentTime is 0.
 */
namespace EmberAndOath.Client;

// Requests in a running match. The server pushes the actions, emotes, alerts and previews of other participants in the same form.

public sealed record PlayerActionMessage(long matchId, long userId, string actionJson) : ClientMessage;
public sealed record GetResyncMessage(long matchId, bool spectator) : ClientMessage;
public sealed record HandleBotConfirmMessage(long matchId, long userId) : ClientMessage;
/// <summary>
/// actionListJson is JSON inside a JSON string, so reading the frame leaves it as text that needs
/// parsing of its own.
/// </summary>
public sealed record CommitRoundActionsMessage(long matchId, int roundNumber, long userId, string actionListJson) : ClientMessage;
public sealed record MatchPongMessage(long matchId, long userId, int lastReceivedRound, bool simulating) : ClientMessage;
public sealed record EmoteMessage(long matchId, long userId, EmoteType emoteType) : ClientMessage;
public sealed record CancelRoundActionsMessage(long matchId, long userId, int roundNumber) : ClientMessage;
public sealed record PingAlertMessage(long matchId, long userId, int nationId, PingAlertType alertType) : ClientMessage;
public sealed record GetMatchStateMessage(long matchId) : ClientMessage;
public sealed record SetSpectatorInfoMessage(long matchId, long userId, string alias) : ClientMessage;
public sealed record SpectatorPongMessage(long matchId, long userId) : ClientMessage;
public sealed record SpectatorEmoteMessage(long matchId, long userId, EmoteType emoteType) : ClientMessage;
public sealed record TeamActionsPreviewMessage(long matchId, long userId, string actionListJson) : ClientMessage;
