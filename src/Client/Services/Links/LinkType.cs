namespace EmberAndOath.Client;

/// <summary>Where a link leads; it travels as its name.</summary>
public enum LinkType
{
    /// <summary>Into the game, on a friend's invitation.</summary>
    REFERRAL = 0,
    REPLAY = 1,
    USER = 2,
}
