/*
 * Opens the reward screens in chosen states for the test stage. Each sample starts from OpenMenu,
 * some with a callback that changes the user, and then moves on to its screen. OpenWheel and
 * OpenPass hold the steps that several samples share.
 */
namespace EmberAndOath.Client;

/// <summary>The calendar, the wheel, the road and the pass.</summary>
internal static class RewardSamples
{
    [Sample]
    public static void Calendar(TestStage stage) => stage.OpenMenu().ButtonClick_DailyRewards();

    [Sample]
    public static void CalendarOfAWeek(TestStage stage) => stage.OpenMenu(arrange: user =>
    {
        user.accountInfo.protocolVersion = "25";
        // The next reward is put 23 * 60 = 1380 minutes ahead, which is 23 hours, so none is due
        // yet.
        user.economyInfo.nextDailyRewardAvailableDate = ServerClock.Now + 23 * 60 * ServerClock.MINUTE;
    }).ButtonClick_DailyRewards();

    [Sample]
    public static void Wheel(TestStage stage) => OpenWheel(stage);

    /// <summary>
    /// Calls the handler for claimed rewards directly, without a spin before it.
    /// </summary>
    [Sample]
    public static void WheelForAVideo(TestStage stage) => OpenWheel(stage).OnRewardsClaimed();

    [Sample]
    public static void WheelCards(TestStage stage) => OpenWheel(stage).ShowReward(1);

    [Sample]
    public static void WheelClaimed(TestStage stage)
    {
        // The reward must be shown first, because the next line fetches its controller and
        // switches the view to the claimed state.
        OpenWheel(stage).ShowReward(7);
        Screens.Get<MinigameRewardViewController>().view.ShowClaimed(canDouble: true, isVip: false);
    }

    [Sample]
    public static void Road(TestStage stage) => stage.OpenMenu().ShowLeagueRoad();

    [Sample]
    public static void RoadsStart(TestStage stage) => stage.OpenMenu("recruit").ShowLeagueRoad();

    /// <summary>
    /// The added points are meant to carry the player to the far end of the road.
    /// </summary>
    [Sample]
    public static void RoadsEnd(TestStage stage) => stage.OpenMenu(arrange: user => user.AddPoints(20000)).ShowLeagueRoad();

    [Sample]
    public static void Pass(TestStage stage) => OpenPass(stage, _ => { });

    [Sample]
    public static void PassCompleted(TestStage stage) => OpenPass(stage, own =>
    {
        own.paid = true;
        own.progress = 240;
        // The step is an index, so a pass with 30 steps gets 29.
        own.step = InformationController.Instance.GameData.battlePass!.steps.Count - 1;
    });

    private static MinigamesViewController OpenWheel(TestStage stage)
    {
        stage.OpenMenu().Present<MinigamesViewController>();
        // Returns the controller, so that a sample can drive the wheel further.
        return Screens.Get<MinigamesViewController>();
    }

    private static void OpenPass(TestStage stage, Action<UserBattlePass> arrange)
    {
        PersistentData.SetBool(Variables.BATTLE_PASS_EXPLAINED, true);
        // The change is made to the last of the user's available passes, so there must be at least
        // one.
        stage.OpenMenu(arrange: user => arrange(user.GetAvailableBattlePasses()[^1])).Present<BattlePassViewController>();
    }
}
