/*
 * Keeps one user's achievements by type; Clear leaves the userId alone.
 */
namespace EmberAndOath.Client;

public sealed class UserAchievement : IClearable
{
    public long userId;
    public Dictionary<AchievementType, AchievementInfo> achievements = [];

    public void Clear() => achievements.Clear();
}
