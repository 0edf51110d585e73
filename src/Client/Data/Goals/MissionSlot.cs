namespace EmberAndOath.Client;

/// <summary>A place for one mission. When it is completed, the next one comes after a wait, which can be skipped for diamonds.</summary>
public sealed class MissionSlot
{
    public Mission mission = new();
    public MissionSlotStateType missionSlotStateType;
    public long modifiedTime;
    public bool isVipOnly;

    /// <summary>The progress that the server knows of. Use <see cref="GetProgress"/>.</summary>
    public int progress;

    public bool ReadyToClaim => HasMission && GetProgress() >= mission.type.GetMissionGoal();
    public bool VipLocked => isVipOnly && !InformationController.Instance.UserInfo.economyInfo.vipSubscriptionActive.Value;

    private static GameData GameData => InformationController.Instance.GameData;
    private bool HasMission => missionSlotStateType == MissionSlotStateType.MISSION_AVAILABLE;

    /// <summary>Milliseconds; below 0 once the wait is over.</summary>
    private long RemainingWait => modifiedTime + GameData.missionRefreshTimeInSecondsV2 * ServerClock.SECOND - ServerClock.Now;

    /// <summary>The device counts progress during a match, before the server knows of it.</summary>
    public int GetProgress() => Math.Max(progress, PersistentData.GetInt(mission.type.GetPersistentDataKey(), 0));

    /// <summary>In milliseconds.</summary>
    public long CalculateTimeForNewMission() => HasMission ? 0 : Math.Max(0, RemainingWait);

    public int CalculateHardCurrencyToSpeedUp() => !HasMission && RemainingWait is >= 0 and var wait
        ? (int)(wait / (double)ServerClock.HOUR * GameData.costToSpeedUpOneHourOfMissionCooldown) + 1
        : 0;

    public void ResetProgress()
    {
        progress = 0;
        PersistentData.DeleteKey(mission.type.GetPersistentDataKey());
        PersistentData.Save();
    }

    public void Complete()
    {
        missionSlotStateType = MissionSlotStateType.MISSION_COMPLETE;
        modifiedTime = ServerClock.Now;
    }
}
