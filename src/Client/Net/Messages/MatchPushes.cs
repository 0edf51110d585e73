/*
 * Holds what the server sends by itself while players queue, draft, play and watch.
 * Message.ParseMessage picks the record by the frame's type and fills it from JSON members of the
 * same names. The records derive from Message and not from ClientMessage, so they have no
 * callback, asker or time-out.
 */
namespace EmberAndOath.Client;

// What the server pushes about queues, lobbies, drafts and matches.

public sealed record MatchStartedMessage(long matchId, GameSettings gameSettings, string gameJson) : Message;
public sealed record TurnTimerTickMessage(long matchId, int turnTime) : Message;
public sealed record UpdateLobbyMessage(GameSettings gameSettings, bool started) : Message;
public sealed record GameOverMessage(long matchId, MatchResultData matchResultData) : Message;
public sealed record UpdateQueueMessage(List<QueueUserInfo> users) : Message;
public sealed record HandleBotMessage(long matchId, long botControllerId) : Message;
public sealed record SimulateRoundMessage(long matchId, int roundNumber, string actionListJson) : Message;
public sealed record MatchPingMessage(long matchId, Dictionary<long, MatchPingState> matchPingStates) : Message;
public sealed record MatchRequestMessage(MatchRequest matchRequest) : Message;
public sealed record MatchCanceledMessage(long matchId) : Message;
public sealed record StartDraftMessage(long matchId, GameSettings gameSettings, List<MapType> mapTypes) : Message;
/// <summary>
/// chosenMapType is nullable, so a handler must cope with votes that come without a chosen map.
/// </summary>
public sealed record UpdateDraftMessage(long matchId, Dictionary<MapType, List<UserMapVote>> mapVotes, MapType? chosenMapType) : Message;
public sealed record UpdateSpectatorsMessage(
    long matchId, int spectatorCount, List<SpectatorInfo> spectatorInfos, bool simulating) : Message;
public sealed record SpectatorPingMessage(long matchId) : Message;
