namespace EmberAndOath.Client;

public sealed class AchievementInfo
{
    public AchievementType type;
    public int progress;
    public long updateDate;

    /// <summary>The device may be ahead of the server.</summary>
    public int GetProgress() => Math.Max(progress, PersistentData.GetInt(type.GetPersistentDataKey(), 0));

    public bool IsUnlocked() => GetProgress() >= type.GetTotalProgress();
}
