/*
 * Names the phases of a game event; an unset value means INACTIVE.
 */
namespace EmberAndOath.Rules;

public enum GameEventState
{
    INACTIVE = 0,
    ACTIVE = 1,
    BREAK = 2,
    ELIMINATION_JOIN = 3,
    ELIMINATION_START_MATCH = 4,
    ELIMINATION_WAIT_FOR_MATCHES = 5,
}
