namespace EmberAndOath.Client;

/// <summary>
/// Counts progress of achievements. Progress that the server hasn't accepted is stored on the device, and counts as well.
/// </summary>
public sealed class AchievementManager : Singleton<AchievementManager>
{
    /// <summary>Does nothing without an account.</summary>
    public void IncreaseProgress(AchievementType type, int progressAmount)
    {
        if (InformationController.SignedInUser?.userAchievement.achievements is not { } achievements)
            return;
        achievements.TryAdd(type, new AchievementInfo { type = type });
        AchievementInfo achievement = achievements[type];
        if (achievement.IsUnlocked())
            return;

        int progress = achievement.GetProgress() + progressAmount;
        achievement.progress = progress;
        if (achievement.IsUnlocked())
            EventsManager.Instance.OnAchievementUnlocked.Invoke(type);
        AchievementService.SetAchievementProgress(type, progress, result =>
        {
            if (result == AchievementServiceResult.SUCCESS)
                PersistentData.DeleteKey(type.GetPersistentDataKey());
            else
                PersistentData.SetInt(type.GetPersistentDataKey(), progress);
            PersistentData.Save();
        });
    }
}
