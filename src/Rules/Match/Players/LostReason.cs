/*
 * Player.SetPlayerLost stores one of these and spares the loser's territories only for
 * LOST_REASON_OBJECTIVE_NOT_COMPLETED.
 */
namespace EmberAndOath.Rules;

/// <summary>Why a player has lost.</summary>
public enum LostReason
{
    NO_REASON = 0,
    LOST_REASON_DISCONNECT = 1,
    LOST_REASON_KILLED = 2,
    LOST_REASON_COMMAND_CENTER = 3,
    LOST_REASON_SURRENDERED = 4,
    LOST_REASON_OBJECTIVE_NOT_COMPLETED = 5,
}
