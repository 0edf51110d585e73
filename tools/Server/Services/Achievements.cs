/*
 * Stores the progress that a client reports, by achievement type, in the user's info.
 */
namespace EmberAndOath.Server;

public sealed class Achievements : Area
{
    /// <summary>The client counts the progress. It never falls.</summary>
    [Handles("/api/achievement/setAchievementProgress")]
    private void SetProgress(User user, AchievementType achievementType, int progress)
    {
        Require(achievementType > AchievementType.UNSUPPORTED && progress >= 0);
        Dictionary<AchievementType, AchievementInfo> achievements = user.info.userAchievement.achievements;
        // A missing entry counts as 0, so a first report of 0 stores nothing, and an equal one
        // leaves the old date.
        if (progress > (achievements.GetValueOrDefault(achievementType)?.progress ?? 0))
            achievements[achievementType] = new() { type = achievementType, progress = progress, updateDate = Now };
    }
}
