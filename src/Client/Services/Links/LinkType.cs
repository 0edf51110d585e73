namespace EmberAndOath.Client;

/// <summary>What a link opens. Links contain these names.</summary>
public enum LinkType
{
    /// <summary>The game itself: an invitation from a friend.</summary>
    REFERRAL = 0,
    REPLAY = 1,
    USER = 2,
}
