namespace EmberAndOath.Client;

/// <summary>Counts progress towards achievements. What the server doesn't take stays on the device and counts all the same.</summary>
public sealed class AchievementManager : Singleton<AchievementManager>
{
    /// <summary>Without an account there are no achievements.</summary>
    public void IncreaseProgress(AchievementType type, int progressAmount)
    {
        if (InformationController.SignedInUser?.userAchievement.achievements is not { } achievements)
            return;
        achievements.TryAdd(type, new AchievementInfo { type = type });
        AchievementInfo achievement = achievements[type];
        if (achievement.IsUnlocked())
            return;

        int progress = achievement.progress = achievement.GetProgress() + progressAmount;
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
