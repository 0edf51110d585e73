/*
 * Tells an open invitation from a friendship; an unset value means INVITED.
 */
namespace EmberAndOath.Rules;

public enum FriendshipState
{
    INVITED = 0,
    ACCEPTED = 1,
}
