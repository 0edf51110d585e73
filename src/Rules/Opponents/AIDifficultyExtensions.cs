/*
 * Translates a difficulty into its text key and into a deck size between 2 and 8 cards; a new
 * difficulty needs a case in both switches.
 */
namespace EmberAndOath.Rules;

public static class AIDifficultyExtensions
{
    /// <summary>
    /// Casting a number to the enum checks nothing, so an undefined value only shows up here, as an
    /// exception.
    /// </summary>
    public static LocKey GetLocKey(this AIDifficulty type) => type switch
    {
        AIDifficulty.VERY_EASY => LocKey.GAME_SETTINGS_AI_DIFFICULTY_VERY_EASY,
        AIDifficulty.EASY => LocKey.GAME_SETTINGS_AI_DIFFICULTY_EASY,
        AIDifficulty.MEDIUM => LocKey.GAME_SETTINGS_AI_DIFFICULTY_MEDIUM,
        AIDifficulty.HARD => LocKey.GAME_SETTINGS_AI_DIFFICULTY_HARD,
        _ => throw new ArgumentOutOfRangeException(nameof(type), type, null),
    };

    /// <summary>How many cards of its deck a computer player gets.</summary>
    public static int GetMaxCards(this AIDifficulty type) => type switch
    {
        AIDifficulty.VERY_EASY => 2,
        AIDifficulty.EASY => 5,
        AIDifficulty.MEDIUM => 6,
        AIDifficulty.HARD => 8,
        _ => throw new ArgumentOutOfRangeException(nameof(type), type, null),
    };
}
