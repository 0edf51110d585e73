/*
 * Takes a mission slot through its cycle: progress, claim, wait, new mission. Requests name a slot
 * by its index, and those about a running mission are refused while the slot waits. A claim starts
 * the wait by setting the state and the time, from which MissionDealer tells when the slot is due;
 * paying ends the wait early. New missions come from the dealer, which resets the slot's state,
 * time and progress.
 */
namespace EmberAndOath.Server;

/// <summary>
/// Progress, claims and changes of missions. The client counts the progress, and itself adds a claim's tokens and subtracts prices.
/// A claim is accepted at any progress, because the client doesn't repeat a report of progress that was lost.
/// </summary>
public sealed class Missions : Area
{
    private const int HOURS_TO_A_FREE_CHANGE = 8;

    private MissionDealer Dealer => Get<MissionDealer>();

    [Handles("/api/mission/setMissionProgress")]
    private static void SetProgress(User user, int slot, int progress)
    {
        MissionSlot open = OpenSlot(user, slot);
        // A late or repeated report can't lower the progress.
        open.progress = Math.Max(open.progress, progress);
    }

    [Handles("/api/mission/claimMissionXp")]
    private void Claim(User user, int slot)
    {
        MissionSlot done = OpenSlot(user, slot);
        done.missionSlotStateType = MissionSlotStateType.MISSION_COMPLETE;
        done.modifiedTime = Now;
        done.progress = 0;
        user.Economy.battleChestTokens = Math.Min(user.Economy.battleChestTokens + done.mission.tokens, GameData.battleChestTokenLimit);
        Rewards.AddXp(user, done.mission.xp);
        Push.Stats(user);
        Push.BattlePass(user, Rewards.AddPassProgress(user, done.mission.tokens));
    }

    [Handles("/api/mission/changeMission")]
    private Reply Change(User user, int slot)
    {
        UserMission missions = user.info.userMission;
        MissionSlot open = OpenSlot(user, slot);
        // A paid change leaves the time of the next free one as it is.
        if (Now < missions.freeMissionChangeTime)
            user.Pay(diamonds: GameData.missionChangeCost);
        else
            missions.freeMissionChangeTime = Now + Time.Hours(HOURS_TO_A_FREE_CHANGE);
        // Deal avoids the types in all slots, this one included, so the new mission is of another
        // type.
        Dealer.Deal(user, open);
        return Reply.Plain(missions);
    }

    [Handles("/api/mission/speedUpMissionCooldown")]
    private Reply SpeedUp(User user, int slot, int hardCurrencyUsed)
    {
        MissionSlot waiting = SlotOf(user, slot);
        double hoursLeft = (double)(waiting.modifiedTime + Time.Seconds(GameData.missionRefreshTimeInSecondsV2) - Now) / Time.Hours(1);
        Require(waiting.missionSlotStateType == MissionSlotStateType.MISSION_COMPLETE);
        // The client names the price and pays what it named, if that is enough. With 1.5 hours
        // left at 15 an hour, 22.5 is cut to 22; once the wait is over, 0 will do.
        Require(hardCurrencyUsed >= Math.Max(0, (int)(hoursLeft * GameData.costToSpeedUpOneHourOfMissionCooldown)));
        user.Pay(diamonds: hardCurrencyUsed);
        Dealer.Deal(user, waiting);
        return Reply.Plain(user.info.userMission);
    }

    [Handles("/api/mission/getMissionSlotInfo")]
    private Reply GetSlot(User user, int slot)
    {
        // Deals first, so that a slot whose wait has just ended is answered with its new mission.
        Dealer.Refresh(user);
        return Reply.Plain(SlotOf(user, slot));
    }

    [Handles("/api/mission/debugChangeMission")]
    private Reply DebugChange(User user, int slot, MissionType missionType)
    {
        Require(user.Account.admin);
        Dealer.Deal(user, SlotOf(user, slot));
        // The xp and tokens stay those of the mission that was dealt.
        SlotOf(user, slot).mission.type = missionType;
        return Reply.Plain(user.info.userMission);
    }

    /// <summary>
    /// A negative index gives null just like one past the end, so both are refused.
    /// </summary>
    private static MissionSlot SlotOf(User user, int index) =>
        user.info.userMission.missionSlots.ElementAtOrDefault(index) ?? throw new Refusal();

    private static MissionSlot OpenSlot(User user, int index)
    {
        MissionSlot slot = SlotOf(user, index);
        Require(slot.missionSlotStateType == MissionSlotStateType.MISSION_AVAILABLE);
        return slot;
    }
}
