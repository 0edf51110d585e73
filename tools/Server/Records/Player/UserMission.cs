/*
 * Holds a player's mission slots. Each slot keeps the progress and state, while Mission describes
 * the task and its payment in xp and tokens.
 */
namespace EmberAndOath.Server;

public sealed class UserMission
{
    public long userId;
    public List<MissionSlot> missionSlots = [];
    public long freeMissionChangeTime;
}

public sealed class MissionSlot
{
    public Mission mission = new();
    public MissionSlotStateType missionSlotStateType;
    public long modifiedTime;
    public bool isVipOnly;
    public int progress;
}

public sealed record Mission
{
    public MissionType type;
    public int xp, tokens;
}
