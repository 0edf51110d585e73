/*
 * Tells the client that a stored record has changed or that a chat line has come in. ParseMessage
 * reads the frame but leaves the inner record as text, so the receiver parses it in a second step,
 * after Gzip.Decompress where it is packed. Identifying values such as season, serie or userId
 * stand beside the text, so the receiver can find the entry without opening it.
 */
namespace EmberAndOath.Client;

// Changes of the player's records, and chat. Each …Json is a record as text; user, statistics and economy are packed with Gzip.

public sealed record StatsInfoUpdatedMessage(string statsInfoJson) : Message;
public sealed record ChatMessage(string chatJson) : Message;
public sealed record EconomyInfoUpdatedMessage(string economyInfoJson) : Message;
public sealed record UserInfoUpdatedMessage(string userInfoJson) : Message;
public sealed record UserSeasonUpdatedMessage(int season, string userSeasonJson) : Message;
public sealed record UserGameEventUpdatedMessage(GameEventType gameEventType, int serie, string userGameEventJson) : Message;
/// <summary>
/// The record itself may be null, and then userId is all that tells which friendship is meant.
/// </summary>
public sealed record UserFriendshipUpdatedMessage(long userId, string? userFriendshipJson) : Message;
public sealed record UserClanUpdatedMessage(string userClanJson) : Message;
public sealed record UserPresenceUpdatedMessage(long userId, string userPresenceJson) : Message;
public sealed record GameEventUpdatedMessage(GameEventType gameEventType, string gameEventJson) : Message;
public sealed record UserGameEventPhaseUpdatedMessage(
    GameEventType gameEventType, int serie, int phase, string userGameEventPhaseJson) : Message;
/// <summary>
/// invitationId stands outside the record for the same reason: the JSON may be null.
/// </summary>
public sealed record UserGameEventInvitationUpdatedMessage(
    GameEventType gameEventType, int serie, string invitationId, string? userGameEventInvitationJson) : Message;
public sealed record UserAwardUpdatedMessage(AwardType awardType, string identifier, string userAwardJson) : Message;
public sealed record UserBattlePassUpdatedMessage(int season, string userBattlePassJson) : Message;
public sealed record GameEventEliminationMatchUpdatedMessage(
    GameEventType gameEventType, int serie, int round, int index, string gameEventEliminationMatchJson) : Message;
public sealed record EmailConfirmedMessage : Message;
