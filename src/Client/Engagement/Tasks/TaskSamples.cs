/*
 * Opens the guided menu with prepared task states. Each sample replaces the whole dictionary, so
 * tasks that aren't named in it read as locked.
 */
using static EmberAndOath.Client.OnboardingTasks;

namespace EmberAndOath.Client;

public static class TaskSamples
{
    [Sample]
    public static void FirstSteps(TestStage stage) => stage.OpenMenu("guided", user => user.userOnboarding.tasks = new()
    {
        [BASIC_TRAINING] = TaskStateType.TASK_COMPLETE, [OPEN_FIRST_BATTLE_CHEST] = TaskStateType.TASK_UNLOCKED,
    });

    /// <summary>
    /// No task is claimed, so the list shows all that AllTasks returns for the account.
    /// </summary>
    [Sample]
    public static void LongestList(TestStage stage) => stage.OpenMenu("guided", user =>
    {
        user.accountInfo.protocolVersion = "50";
        user.userOnboarding.tasks = new()
        {
            [REACH_LEAGUE_2] = TaskStateType.TASK_COMPLETE, [UPGRADE_REINFORCEMENTS] = TaskStateType.TASK_UNLOCKED,
        };
    });
}
