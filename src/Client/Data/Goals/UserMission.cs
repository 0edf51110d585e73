namespace EmberAndOath.Client;

public sealed class UserMission : IClearable
{
    public long userId;
    public List<MissionSlot> missionSlots = [];

    /// <summary>From then on, changing a mission costs nothing.</summary>
    public long freeMissionChangeTime;

    public void Clear() => missionSlots.Clear();
}
