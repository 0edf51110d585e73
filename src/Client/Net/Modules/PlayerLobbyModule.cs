/*
 * Gets the player into an online match, through a queue or through the slots of a custom match. A
 * method builds one message and gives it to Ask, which sends it and calls back with a
 * PlayerLobbyModuleResult. Joining a queue, creating a match and joining one also hand over values
 * read from the reply; the other callbacks take the result alone. No match id or settings are kept
 * here, so the caller has to hold on to what it is given.
 */
using static EmberAndOath.Client.Module;

namespace EmberAndOath.Client;

/// <summary>
/// The names are a contract with the server: a 400 or 404 reply is parsed to a value only if its
/// message equals the name, case included. A 404 with "MATCH_NOT_FOUND" is found this way, so
/// renaming that value would turn the refusal into UNKNOWN_ERROR.
/// </summary>
public enum PlayerLobbyModuleResult
{
    SUCCESS,
    INVALID_DATA,
    NOT_IN_LOBBY,
    MATCH_NOT_FOUND,
    CREATE_MATCH_ERROR,
    JOIN_MATCH_ERROR,
    BLOCKED_BY_RECIPIENT,
    /// <summary>
    /// JoinQueue registers a reader for this refusal, so it carries the match id. With SUCCESS the
    /// same callback gets 0.
    /// </summary>
    ALREADY_IN_MATCH,
    NOT_IN_QUEUE,
    NO_SERVER_FOUND,
    NO_ELIMINATION_MATCH_FOUND,
    ELIMINATION_MATCH_ALREADY_HAS_RESULT,
    YOU_HAVE_BAN,
    TEAMMATE_HAS_BAN,
    /// <summary>
    /// Chosen by the reply's code and not by its message: 500 and above, 0, or the timeout code.
    /// </summary>
    CONNECTION_FAILED,
    UNKNOWN_ERROR,
}

/// <summary>The ways into an online match: a queue, or the lobby of a custom match.</summary>
public static class PlayerLobbyModule
{
    /// <summary>Leaves every lobby and match.</summary>
    public static ClientMessage JoinNoMansLand(Action<PlayerLobbyModuleResult>? callback = null) =>
        Ask(new JoinNoMansLandMessage(), callback);

    /// <summary>With ALREADY_IN_MATCH it gives the id of that match.</summary>
    public static ClientMessage JoinQueue(
        QueueType queue, bool force, MapType? mapType, IReadOnlyList<CardType> deck, bool clan, IReadOnlyList<long> teammateUserIds,
        string? eliminationMatchId, bool notify, Action<PlayerLobbyModuleResult, long> callback) =>
        Ask(new JoinQueueMessage(queue, force, mapType, deck, clan, teammateUserIds, eliminationMatchId, notify),
            Answer.To(callback, _ => 0).When(PlayerLobbyModuleResult.ALREADY_IN_MATCH, data => data["matchId"].As<long>()));

    public static ClientMessage LeaveQueue(QueueType queue, Action<PlayerLobbyModuleResult> callback) =>
        Ask(new LeaveQueueMessage(queue), callback);

    public static ClientMessage CheckQueue(QueueType queue, Action<PlayerLobbyModuleResult> callback) =>
        Ask(new CheckQueueMessage(queue), callback);

    /// <summary>Gives the new match's id and its settings as the server made them.</summary>
    public static ClientMessage CreateMatch(
        GameSettings gameSettings, IReadOnlyList<CardType> adminDeck, Action<PlayerLobbyModuleResult, long, GameSettings?> callback) =>
        Ask(new CreateMatchMessage(gameSettings, adminDeck), Answer.To(callback, data =>
            (data.Unpacked["matchId"].As<long>(), data.Unpacked["gameSettings"].As<GameSettings>())));

    /// <summary>
    /// The settings are read only on SUCCESS. After a refusal the callback gets null, so check the
    /// result before using them.
    /// </summary>
    public static ClientMessage JoinMatch(
        long matchId, IReadOnlyList<CardType> deck, Action<PlayerLobbyModuleResult, GameSettings?> callback) =>
        Ask(new JoinMatchMessage(matchId, deck), Answer.To(callback, data => data.Unpacked["gameSettings"].As<GameSettings>()));

    public static ClientMessage ChangeSlotState(
        int slotIndex, SlotState slotState, long reservedForUserId, Action<PlayerLobbyModuleResult> callback) =>
        Ask(new ChangeSlotStateMessage(slotIndex, slotState, reservedForUserId), callback);

    public static ClientMessage ChangeSlotColor(int slotIndex, ColorType colorType, Action<PlayerLobbyModuleResult> callback) =>
        Ask(new ChangeSlotColorMessage(slotIndex, colorType), callback);

    public static ClientMessage ChangeSlotSkin(int slotIndex, SkinType skinType, Action<PlayerLobbyModuleResult> callback) =>
        Ask(new ChangeSlotSkinMessage(slotIndex, skinType), callback);

    public static ClientMessage StartMatch(Action<PlayerLobbyModuleResult> callback) =>
        Ask(new StartMatchMessage(), callback);

    public static ClientMessage ReadyForMatch(Action<PlayerLobbyModuleResult>? callback = null) =>
        Ask(new ReadyForMatchMessage(), callback);
}

public static class PlayerLobbyModuleResultMethods
{
    public static LocKey GetLocKey(this PlayerLobbyModuleResult result) => ResultTexts.Of(result);
}
