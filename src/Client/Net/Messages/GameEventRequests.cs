/*
 * Defines the requests a player sends about events, from tickets and joining to invitations,
 * auto-match, brackets and rewards. Message.FindTypes finds each record by its name, so
 * JOIN_GAME_EVENT_AUTO_MATCH leads to JoinGameEventAutoMatchMessage, and the parameter names are
 * the names in the JSON; renaming either changes the protocol. GameEventModule builds these
 * records and reads the replies.
 */
namespace EmberAndOath.Client;

// Tournaments and other events. A serie is one run of a recurring event.

public sealed record UseGameEventTicketMessage(GameEventType gameEventType) : ClientMessage;
public sealed record BuyGameEventTicketMessage(GameEventType gameEventType) : ClientMessage;
public sealed record JoinGameEventMessage(GameEventType gameEventType) : ClientMessage;
/// <summary>
/// Needs the serie as well, since the event type alone doesn't tell one run of a recurring event
/// from another.
/// </summary>
public sealed record ClaimGameEventRewardMessage(GameEventType gameEventType, int serie, int rewardIndex) : ClientMessage;
public sealed record GetGameEventsMessage : ClientMessage;
public sealed record GetActiveGameEventMessage(GameEventType gameEventType, int serie) : ClientMessage;
public sealed record InviteToGameEventMessage(GameEventType gameEventType, IReadOnlyList<long> userIds) : ClientMessage;
public sealed record CancelGameEventInvitationMessage(string invitationId) : ClientMessage;
public sealed record AcceptGameEventInvitationMessage(string invitationId) : ClientMessage;
public sealed record RejectGameEventInvitationMessage(string invitationId) : ClientMessage;
public sealed record GetGameEventEliminationMatchesMessage(GameEventType gameEventType, int serie) : ClientMessage;
public sealed record JoinGameEventAutoMatchMessage(GameEventType gameEventType) : ClientMessage;
public sealed record CancelGameEventAutoMatchMessage(GameEventType gameEventType) : ClientMessage;
public sealed record JoinEliminationEventMessage(GameEventType gameEventType) : ClientMessage;
