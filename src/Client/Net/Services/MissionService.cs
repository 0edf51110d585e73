/*
 * Claims, swaps and speeds up missions, each addressed by its slot. Methods that give missions
 * hand on the reply's data as unparsed JSON text, so the caller has to apply it to its own copy;
 * the others report only a result.
 */
using static EmberAndOath.Client.Service;

namespace EmberAndOath.Client;

public enum MissionServiceResult
{
    SUCCESS = 0,
    INVALID_DATA = 1,
    INSUFFICIENT_HARD_CURRENCY = 2,
    CONNECTION_FAILED = 3,
    UNKNOWN_ERROR = 4,
}

/// <summary>The slots of the player's missions. A change answers with all missions as JSON.</summary>
public static class MissionService
{
    public static void ClaimMissionXp(int slot, Action<MissionServiceResult> callback) =>
        Post("/api/mission/claimMissionXp", new AboutMission(slot), callback);

    /// <summary>
    /// The caller states the hard currency it means to spend, and that amount travels with the
    /// slot. INSUFFICIENT_HARD_CURRENCY is the refusal meant for this case.
    /// </summary>
    public static void SpeedUpMissionCooldown(int slot, int hardCurrencyUsed, Action<MissionServiceResult, string?> callback) =>
        Post("/api/mission/speedUpMissionCooldown", new AboutWaitingMission(slot, hardCurrencyUsed), Answer.To(callback, reply => reply.Data.Text));

    public static void ChangeMission(int slot, Action<MissionServiceResult, string?> callback) =>
        Post("/api/mission/changeMission", new AboutMission(slot), Answer.To(callback, reply => reply.Data.Text));

    /// <summary>Gives only this slot as JSON.</summary>
    public static void GetMissionSlotInfo(int slot, Action<MissionServiceResult, string?> callback) =>
        Post("/api/mission/getMissionSlotInfo", new { slot }, Answer.To(callback, reply => reply.Data.Text));

    /// <summary>
    /// Gives no missions back, unlike ChangeMission, so a caller that shows the progress has to
    /// update or fetch the slot itself.
    /// </summary>
    public static void SetMissionProgress(int slot, int progress, Action<MissionServiceResult> callback) =>
        Post("/api/mission/setMissionProgress", new { slot, progress }, callback);

    public static void DebugChangeMission(int slot, MissionType missionType, Action<MissionServiceResult, string?> callback) =>
        Post("/api/mission/debugChangeMission", new { slot, missionType }, Answer.To(callback, reply => reply.Data.Text));

    public static LocKey GetLocKey(this MissionServiceResult result) => ResultTexts.Of(result);
}
