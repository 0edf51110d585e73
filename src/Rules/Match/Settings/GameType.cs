namespace EmberAndOath.Rules;

/// <summary>The pacing of a match.</summary>
public enum GameType
{
    LIGHTNING = 0,
    STRATEGIC = 1,
    PLAY_AT_THE_SAME_TIME = 2,
}
