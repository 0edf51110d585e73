namespace EmberAndOath.Rules;

/// <summary>The way in which a match was entered.</summary>
public enum GameContext
{
    LOCAL = 0,
    ONLINE = 1,
    TUTORIAL = 2,
    CHALLENGE = 3,
    FIXED = 4,
    REPLAY = 5,
    LIVE = 6,
    PREVIEW = 7,
}
