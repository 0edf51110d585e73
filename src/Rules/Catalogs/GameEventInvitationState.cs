/*
 * Tracks the answer to an event invitation; an unset value means INVITED.
 */
namespace EmberAndOath.Rules;

public enum GameEventInvitationState
{
    INVITED = 0,
    ACCEPTED = 1,
    REJECTED = 2,
    ALREADY_HAS_TEAM = 3,
}
