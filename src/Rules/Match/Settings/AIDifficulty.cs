namespace EmberAndOath.Rules;

/// <summary>How well the computer players play.</summary>
public enum AIDifficulty
{
    VERY_EASY = 0,
    EASY = 1,
    MEDIUM = 2,
    HARD = 3,
}
