namespace EmberAndOath.Server;

/// <summary>Keeps each player's mission slots filled, with missions that their cards allow.</summary>
public sealed class MissionDealer : Area
{
    private const int SLOTS = 3;

    public override void Refresh(User user)
    {
        List<MissionSlot> slots = user.info.userMission.missionSlots;
        while (slots.Count < SLOTS)
            slots.Add(new() { isVipOnly = slots.Count == SLOTS - 1 });
        foreach (MissionSlot slot in slots.Where(IsDue))
            Deal(user, slot);
    }

    /// <summary>Puts a mission into the slot, of a type that none of the user's slots has.</summary>
    public void Deal(User user, MissionSlot slot)
    {
        Entry entry = Chance.Pick(Section<List<Entry>>("missions").FindAll(entry =>
            (entry.needs == CardType.NONE || user.Cards.ContainsKey(entry.needs))
            && user.info.userMission.missionSlots.All(other => other.mission.type != entry.type)));
        slot.mission = new() { type = entry.type, xp = entry.xp, tokens = entry.tokens };
        slot.missionSlotStateType = MissionSlotStateType.MISSION_AVAILABLE;
        slot.modifiedTime = Now;
        slot.progress = 0;
    }

    private bool IsDue(MissionSlot slot) => slot.missionSlotStateType != MissionSlotStateType.MISSION_AVAILABLE
        && Now - slot.modifiedTime >= Time.Seconds(GameData.missionRefreshTimeInSecondsV2);

    public sealed class Entry
    {
        public MissionType type;
        public int xp, tokens;
        public CardType needs;
    }
}
