namespace EmberAndOath.Client;

public sealed class UserMission : IClearable
{
    public long userId;
    public List<MissionSlot> missionSlots = [];

    /// <summary>The time from which the next change of a mission is free.</summary>
    public long freeMissionChangeTime;

    public void Clear() => missionSlots.Clear();
}
