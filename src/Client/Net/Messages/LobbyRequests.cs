/*
 * Carries a player's choices on the way into a match: joining and leaving queues, creating or
 * joining a match, and changing slots. The records only hold data; Send, inherited from
 * ClientMessage, notes the asker and the time and hands the message to WebSocketManager.
 */
namespace EmberAndOath.Client;

// Requests that lead into a match, through queues and lobbies.

public sealed record JoinQueueMessage(
    QueueType queue, bool force, MapType? mapType, IReadOnlyList<CardType> deck, bool clan,
    IReadOnlyList<long> teammateUserIds, string? eliminationMatchId, bool notify) : ClientMessage;
public sealed record LeaveQueueMessage(QueueType queue) : ClientMessage;
public sealed record JoinNoMansLandMessage : ClientMessage;
public sealed record ReadyForMatchMessage : ClientMessage;
public sealed record CreateMatchMessage(GameSettings gameSettings, IReadOnlyList<CardType> adminDeck) : ClientMessage;
public sealed record JoinMatchMessage(long matchId, IReadOnlyList<CardType> deck) : ClientMessage;
/// <summary>
/// Has no match id, so the message itself doesn't say which match is to start.
/// </summary>
public sealed record StartMatchMessage : ClientMessage;
public sealed record ChangeSlotStateMessage(int slotIndex, SlotState slotState, long reservedForUserId) : ClientMessage;
public sealed record ChangeSlotColorMessage(int slotIndex, ColorType colorType) : ClientMessage;
public sealed record ChangeSlotSkinMessage(int slotIndex, SkinType skinType) : ClientMessage;
public sealed record CheckQueueMessage(QueueType queue) : ClientMessage;
