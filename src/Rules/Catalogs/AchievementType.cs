/*
 * Names the achievements; a name unknown here is read as UNSUPPORTED.
 */
namespace EmberAndOath.Rules;

public enum AchievementType
{
    NONE = 0,
    UNSUPPORTED = 1,
    PUNCH_THE_KRAKEN = 2,
}
