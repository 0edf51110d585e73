/*
 * Holds a player's achievements by type, each with its progress and last change.
 */
namespace EmberAndOath.Server;

public sealed class UserAchievement
{
    public long userId;
    public Dictionary<AchievementType, AchievementInfo> achievements = [];
}

public sealed class AchievementInfo
{
    public AchievementType type;
    public int progress;
    public long updateDate;
}
