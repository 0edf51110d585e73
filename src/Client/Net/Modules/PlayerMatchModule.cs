/*
 * Carries the client's side of a running match, in two ways. Requests whose outcome matters go
 * through Ask, which turns the reply into a PlayerMatchModuleResult. The bot confirmation, the
 * pongs, the spectator's info and the action previews go through Tell, which sends them without
 * attaching a callback. PlayerAction and CommitRoundActions read the server's match when the
 * result is NEED_RESYNC, and GetResync asks for it outright, together with the settings. The match
 * is handed on as JSON text, and the caller has to parse and apply it.
 */
using static EmberAndOath.Client.Module;

namespace EmberAndOath.Client;

/// <summary>
/// NEED_RESYNC is a refusal by its code, yet it has a payload. Only the methods that register a
/// reader for it with When pass that payload on; in the others the callback learns the result and
/// nothing more.
/// </summary>
public enum PlayerMatchModuleResult { SUCCESS, INVALID_DATA, NOT_IN_MATCH, NEED_RESYNC, CONNECTION_FAILED, UNKNOWN_ERROR }

/// <summary>What players and spectators send in a running online match.</summary>
public static class PlayerMatchModule
{
    /// <summary>With NEED_RESYNC it gives the match as the server has it.</summary>
    public static ClientMessage PlayerAction(
        long matchId, long userId, string actionJson, Action<PlayerMatchModuleResult, string?> callback) =>
        Ask(new PlayerActionMessage(matchId, userId, actionJson),
            Answer.To(callback, _ => default(string))
                .When(PlayerMatchModuleResult.NEED_RESYNC, data => data.Unpacked["gameJson"].Text));

    /// <summary>With NEED_RESYNC it gives the match as the server has it, and the round's plans by user id.</summary>
    public static ClientMessage CommitRoundActions(
        long matchId, int roundNumber, long userId, string actionListJson, Action<PlayerMatchModuleResult, string?, string?> callback) =>
        Ask(new CommitRoundActionsMessage(matchId, roundNumber, userId, actionListJson), Answer.To(callback, _ => default)
            .When(PlayerMatchModuleResult.NEED_RESYNC, data =>
                (data.Unpacked["gameJson"].Text, data.Unpacked["turnActionsJson"].IfThere?.Text)));

    /// <summary>
    /// Takes userId before roundNumber, the reverse of CommitRoundActions, so take care when
    /// copying arguments from one call to the other.
    /// </summary>
    public static ClientMessage CancelRoundActions(
        long matchId, long userId, int roundNumber, Action<PlayerMatchModuleResult>? callback = null) =>
        Ask(new CancelRoundActionsMessage(matchId, userId, roundNumber), callback);

    /// <summary>Gives the settings, the match, the round's plans by user id, and the seconds left on the round's timer.</summary>
    public static ClientMessage GetResync(
        long matchId, bool spectator, Action<PlayerMatchModuleResult, GameSettings?, string?, string?, int> callback) =>
        Ask(new GetResyncMessage(matchId, spectator), Answer.To(callback, data => (
            data.Unpacked["gameSettings"].As<GameSettings>(),
            data.Unpacked["gameJson"].Text,
            data.Unpacked["turnActionsJson"].IfThere?.Text,
            data.Unpacked["turnTime"].As<int>())));

    /// <summary>
    /// The state is nullable, so a failed request gives null and not a value that could pass for a
    /// real state. It is read from the data directly, without Unpacked, unlike the values of
    /// GetResync.
    /// </summary>
    public static ClientMessage GetMatchState(long matchId, Action<PlayerMatchModuleResult, MatchState?> callback) =>
        Ask(new GetMatchStateMessage(matchId), Answer.To(callback, data => data["state"].As<MatchState?>()));

    public static ClientMessage Emote(long matchId, long userId, EmoteType emoteType, Action<PlayerMatchModuleResult>? callback = null) =>
        Ask(new EmoteMessage(matchId, userId, emoteType), callback);

    public static ClientMessage SpectatorEmote(
        long matchId, long userId, EmoteType emoteType, Action<PlayerMatchModuleResult>? callback = null) =>
        Ask(new SpectatorEmoteMessage(matchId, userId, emoteType), callback);

    public static ClientMessage PingAlert(
        long matchId, long userId, int nationId, PingAlertType pingAlertType, Action<PlayerMatchModuleResult>? callback = null) =>
        Ask(new PingAlertMessage(matchId, userId, nationId, pingAlertType), callback);

    /// <summary>
    /// Sent with Tell, so neither a refusal nor a lost connection is reported to the caller.
    /// </summary>
    public static ClientMessage HandleBotConfirm(long matchId, long userId) =>
        Tell(new HandleBotConfirmMessage(matchId, userId));

    public static ClientMessage MatchPong(long matchId, long userId, int lastReceivedRound, bool simulating) =>
        Tell(new MatchPongMessage(matchId, userId, lastReceivedRound, simulating));

    public static ClientMessage SetSpectatorInfo(long matchId, long userId, string alias) =>
        Tell(new SetSpectatorInfoMessage(matchId, userId, alias));

    public static ClientMessage SpectatorPong(long matchId, long userId) =>
        Tell(new SpectatorPongMessage(matchId, userId));

    /// <summary>The caller packs the list with <see cref="Gzip.Compress"/>.</summary>
    public static ClientMessage TeamActionsPreview(long matchId, long userId, string actionListJson) =>
        Tell(new TeamActionsPreviewMessage(matchId, userId, actionListJson));
}

public static class PlayerMatchModuleResultMethods
{
    public static LocKey GetLocKey(this PlayerMatchModuleResult result) => ResultTexts.Of(result);
}
