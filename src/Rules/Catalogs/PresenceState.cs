namespace EmberAndOath.Rules;

/// <summary>What a player is doing, as friends and clan members see it.</summary>
public enum PresenceState
{
    NONE = 0,
    UNSUPPORTED = 1,
    OFFLINE = 2,
    MENU = 3,
    QUEUE = 4,
    RANKED_MATCH = 5,
    LOCAL_MATCH = 6,
    FRIENDLY_MATCH = 7,
    MATCH_LOBBY = 8,
    EVENT_MATCH = 9,
    REPLAY = 10,
    LIVE = 11,
}
