/*
 * Opens the missions window with prepared user data, once for each state worth looking at. Each
 * sample goes through Open, which hands the changes to OpenMenu, shows the missions from the home
 * screen and returns the controller, so that the challenge samples can go on to the second tab.
 */
using static EmberAndOath.Rules.MissionType;

namespace EmberAndOath.Client;

internal static class MissionSamples
{
    [Sample]
    public static void ReadyOpenAndWaiting(TestStage stage) => Open(stage, user =>
    {
        // Times are set relative to ServerClock.Now, so the countdowns start at the same values
        // whenever the sample is opened.
        var waiting = new MissionSlot { missionSlotStateType = MissionSlotStateType.MISSION_COMPLETE, modifiedTime = ServerClock.Now - 2_150_000 };
        user.userMission.missionSlots = [Slot(REMOVE_CONTINENT, 1), Slot(KILL_WITH_AIR_RAID, 9), waiting];
        user.userMission.freeMissionChangeTime = ServerClock.Now + 18_760_000;
    });

    [Sample]
    public static void LongestEmptyAndLocked(TestStage stage) => Open(stage, user =>
    {
        user.accountInfo.protocolVersion = "20";
        // MissionsViewController hides the challenge tab for this country, so this sample also
        // shows the window with a single tab.
        user.accountInfo.countryCode = "RU";
        user.userMission.missionSlots = [Slot(CONQUER_WITH_COMMS_HACK, 0), new(), new() { isVipOnly = true }];
    });

    [Sample]
    public static void OfBattles(TestStage stage) =>
        Open(stage, user => user.userMission.missionSlots = [Slot(PLAY_4_FFA, 3), Slot(PLAY_2V2, 0), Slot(WIN_MATCH_OUTSIDE_CLASSIC_WORLD, 0)]);

    /// <summary>
    /// Tab 1 is the challenge, because Connect adds its controller second.
    /// </summary>
    [Sample]
    public static void Challenge(TestStage stage) => Open(stage, null).tabBarController.Open(1);

    [Sample]
    public static void ChallengeWonByVip(TestStage stage)
    {
        PersistentData.SetBool(Variables.CHALLENGE_PASSED, true);
        Open(stage, user => user.economyInfo.vipSubscriptionActive.Value = true).tabBarController.Open(1);
    }

    private static MissionSlot Slot(MissionType type, int progress) => new()
    {
        missionSlotStateType = MissionSlotStateType.MISSION_AVAILABLE, mission = new() { type = type, tokens = 30, xp = 40 }, progress = progress,
    };

    private static MissionsViewController Open(TestStage stage, Action<UserInfo>? arrange)
    {
        stage.OpenMenu(arrange: arrange).Home.ShowMissions();
        return Screens.Get<MissionsViewController>();
    }
}
