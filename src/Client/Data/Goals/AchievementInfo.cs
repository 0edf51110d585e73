namespace EmberAndOath.Client;

public sealed class AchievementInfo
{
    public AchievementType type;
    public int progress;
    public long updateDate;

    /// <summary>The device counts progress before the server knows of it.</summary>
    public int GetProgress() => Math.Max(progress, PersistentData.GetInt(type.GetPersistentDataKey(), 0));

    public bool IsUnlocked() => GetProgress() >= type.GetTotalProgress();
}
