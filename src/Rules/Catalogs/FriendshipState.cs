namespace EmberAndOath.Rules;

/// <summary>Friendship.</summary>
public enum FriendshipState
{
    INVITED = 0,
    ACCEPTED = 1,
}
