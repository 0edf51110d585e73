/*
 * Each frame, Update has WebSocketManager process messages with this object as their consumer.
 * HandleMessage passes each one to both handlers, and the one with a matching case calls a setter
 * that rereads the record from the pushed JSON. Setters of awards, friendships and presences raise
 * their signals themselves, while those of game events are raised here, after the setter has
 * returned true.
 */
using static EmberAndOath.Client.GameMessageType;

namespace EmberAndOath.Client;

// Updates the records when the server pushes changes. Pushes that arrive before the initial data are ignored, since that data is newer.
public sealed partial class InformationController : IMessageConsumer
{
    /// <summary>
    /// The list matches the cases of the two handlers, so a new kind of push needs an entry here
    /// and a case there.
    /// </summary>
    public bool CanHandleMessage(GameMessageType type) => type is SERVER_TIME_UPDATED
        or USER_INFO_UPDATED or STATS_INFO_UPDATED or ECONOMY_INFO_UPDATED or USER_AWARD_UPDATED
        or USER_SEASON_UPDATED or USER_BATTLE_PASS_UPDATED or USER_CLAN_UPDATED or USER_FRIENDSHIP_UPDATED or USER_PRESENCE_UPDATED
        or GAME_EVENT_UPDATED or GAME_EVENT_ELIMINATION_MATCH_UPDATED
        or USER_GAME_EVENT_UPDATED or USER_GAME_EVENT_PHASE_UPDATED or USER_GAME_EVENT_INVITATION_UPDATED;

    public void HandleMessage(Message message)
    {
        // This also drops pushes after MarkAsUninitialized, but not after a mere loss of the
        // connection, which leaves Initialized true.
        if (!Initialized)
            return;
        HandlePlayerPush(message);
        HandleEventPush(message);
    }

    protected override void Update() => WebSocketManager.ProcessMessages(this);

    private void HandlePlayerPush(Message message)
    {
        switch (message)
        {
            case ServerTimeUpdatedMessage push:
                GameData.SetServerTime(push.serverTime);
                break;
            case UserInfoUpdatedMessage push:
                // The stored looks change only if the text could be read, since UserInfo stays as
                // it was otherwise.
                if (SetUserInfo(Unpack(push.userInfoJson)))
                    StoreUserDataForPractice();
                break;
            case StatsInfoUpdatedMessage push:
                SetStatsInfo(Unpack(push.statsInfoJson));
                break;
            case EconomyInfoUpdatedMessage push:
                SetEconomyInfo(Unpack(push.economyInfoJson));
                break;
            case UserAwardUpdatedMessage push:
                SetUserAward(push.awardType, push.identifier, push.userAwardJson);
                break;
            case UserSeasonUpdatedMessage push:
                SetUserSeason(push.season, push.userSeasonJson);
                break;
            case UserBattlePassUpdatedMessage push:
                SetUserBattlePass(push.season, push.userBattlePassJson);
                break;
            case UserClanUpdatedMessage push:
                SetUserClan(push.userClanJson);
                break;
            case UserFriendshipUpdatedMessage push:
                // A null text ends the friendship: the setter removes it instead of reading it.
                SetUserFriendship(push.userId, push.userFriendshipJson);
                break;
            case UserPresenceUpdatedMessage push:
                SetUserPresence(push.userId, push.userPresenceJson);
                break;
        }
    }

    private void HandleEventPush(Message message)
    {
        switch (message)
        {
            case GameEventUpdatedMessage push:
                if (SetGameEvent(push.gameEventType, push.gameEventJson))
                    OnGameEventUpdated.Invoke();
                break;
            // The signal repeats type, serie, round and index, so that listeners can tell which
            // match has changed.
            case GameEventEliminationMatchUpdatedMessage(var type, var serie, var round, var index, var json):
                if (SetGameEventEliminationMatch(type, serie, round, index, json))
                    OnGameEventEliminationMatchUpdated.Invoke(type, serie, round, index);
                break;
            case UserGameEventUpdatedMessage push:
                if (SetUserGameEvent(push.gameEventType, push.serie, push.userGameEventJson))
                    OnUserGameEventUpdated.Invoke();
                break;
            case UserGameEventPhaseUpdatedMessage push:
                // Phases share their signal with the player's event record, so listeners can't
                // tell which of the two was updated.
                if (SetUserGameEventPhase(push.gameEventType, push.serie, push.phase, push.userGameEventPhaseJson))
                    OnUserGameEventUpdated.Invoke();
                break;
            // The id becomes a dictionary key, which can't be null, so a push without one is
            // ignored. A null text is different: it removes the invitation, and the signal is
            // still raised.
            case UserGameEventInvitationUpdatedMessage { invitationId: not null } push:
                if (SetUserGameEventInvitation(push.gameEventType, push.serie, push.invitationId, push.userGameEventInvitationJson))
                    OnUserGameEventInvitationUpdated.Invoke();
                break;
        }
    }

    /// <summary>
    /// Only the texts of the user, stats and economy records are unpacked; the other pushes hand
    /// theirs on as they come. Null is passed through to the setter.
    /// </summary>
    private static string? Unpack(string? packed) => packed is null ? null : Gzip.Decompress(packed);
}
