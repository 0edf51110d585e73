/*
 * Defines the onboarding tasks and answers questions about their state in a player's record. The
 * table TASKS joins each id to its reward, text, icon, predecessor and status function.
 * OnboardingTask.GetTaskStatus calls that function to compute a new state, and TaskBatch sends and
 * stores the result; nothing here changes the record. The lists for the user interface start from
 * AllTasks, which picks the set of ids for the account, and then read the stored states.
 */
using static EmberAndOath.Rules.LocKey;

namespace EmberAndOath.Client;

/// <summary>
/// A copy of a task's state at the time the list was built. It doesn't follow later changes in the
/// record, so the list must be built again after them.
/// </summary>
public readonly record struct TaskInfo(string taskId, TaskStateType taskStateType);

/// <summary>The tasks for new players, and the lists of tasks that accounts have.</summary>
public static class OnboardingTasks
{
    /// <summary>
    /// The ids are the keys of the states in the player's record and are sent to the server, so
    /// changing a value would cut a task off from its stored state.
    /// </summary>
    public const string BASIC_TRAINING = "FirstTutorialMatch", OPEN_FIRST_BATTLE_CHEST = "OpenFirstBattleChest";
    public const string UPGRADE_AIR_RAID = "UpgradeAirRaid", UPGRADE_REINFORCEMENTS = "UpgradeReinforcements";
    public const string WIN_SECOND_MATCH = "WinSecondMatch", COMPLETE_TRAINING = "CompleteTraining";
    public const string SPIN_WHEEL = "SpinWheel", CLAIM_DAILY_REWARD = "ClaimDailyReward";
    public const string WIN_FIRST_ONLINE_BATTLE = "WinFirstOnlineBattle", REACH_100_TROPHIES = "Reach100Trophies", REACH_LEAGUE_2 = "ReachLeague2";

    /// <summary>
    /// The order matters for accounts with the full list: sorting by state is stable, so tasks in
    /// the same state appear in this order. A predecessor is given by its id and needn't be the
    /// entry just above.
    /// </summary>
    private static readonly OnboardingTask[] TASKS =
    [
        new(BASIC_TRAINING, 5, ONBOARDING_TASK_FIRST_TUTORIAL_MATCH, "Tasks_Target", null, GetTaskStatusBasicTraining),
        new(OPEN_FIRST_BATTLE_CHEST, 5, ONBOARDING_TASK_OPEN_FIRST_BATTLE_CHEST, "Tasks_Chest", null, GetTaskStatusOpenFirstBattleChest),
        new(UPGRADE_AIR_RAID, 5, ONBOARDING_TASK_UPGRADE_AIR_RAID, "Tasks_AirRaid", OPEN_FIRST_BATTLE_CHEST, GetTaskStatusUpgradeAirRaid),
        new(WIN_SECOND_MATCH, 5, ONBOARDING_TASK_WIN_SECOND_MATCH, "Tasks_Target", UPGRADE_AIR_RAID, GetTaskStatusWinSecondMatch),
        new(COMPLETE_TRAINING, 8, ONBOARDING_TASK_COMPLETE_TRAINING, "Tasks_Target", WIN_SECOND_MATCH, GetTaskStatusCompleteTraining),
        new(SPIN_WHEEL, 5, ONBOARDING_TASK_SPIN_WHEEL, "Tasks_Wheel", null, Status: null),
        new(CLAIM_DAILY_REWARD, 5, ONBOARDING_TASK_CLAIM_DAILY_REWARD, "Tasks_Calendar", UPGRADE_AIR_RAID, GetTaskStatusClaimDailyReward),
        new(WIN_FIRST_ONLINE_BATTLE, 8, ONBOARDING_TASK_WIN_FIRST_ONLINE_BATTLE, "Tasks_Battle", COMPLETE_TRAINING,
            GetTaskStatusCompleteWinFirstOnlineBattle),
        new(REACH_100_TROPHIES, 10, ONBOARDING_TASK_REACH_100_TROPHIES, "Tasks_Trophy", COMPLETE_TRAINING,
            GetTaskStatusCompleteReach100Trophies),
        new(UPGRADE_REINFORCEMENTS, 5, ONBOARDING_TASK_UPGRADE_REINFORCEMENTS, "Tasks_Reinforcements", UPGRADE_AIR_RAID,
            GetTaskStatusUpgradeReinforcements),
        new(REACH_LEAGUE_2, 20, ONBOARDING_TASK_REACH_LEAGUE_2, "Tasks_League2", COMPLETE_TRAINING, GetTaskStatusCompleteReachLeague2),
    ];

    /// <summary>
    /// Must stay below TASKS, because static fields are initialized in the order of the text and
    /// TASKS would still be null here.
    /// </summary>
    private static readonly string[] allTasks = [.. TASKS.Select(task => task.Id)];

    /// <summary>
    /// The short list has nine of the eleven tasks, without SPIN_WHEEL and REACH_LEAGUE_2, and has
    /// its own order at the end.
    /// </summary>
    private static readonly string[] allTasks54 =
    [
        BASIC_TRAINING, OPEN_FIRST_BATTLE_CHEST, UPGRADE_AIR_RAID, WIN_SECOND_MATCH, COMPLETE_TRAINING, CLAIM_DAILY_REWARD,
        WIN_FIRST_ONLINE_BATTLE, UPGRADE_REINFORCEMENTS, REACH_100_TROPHIES,
    ];

    /// <summary>
    /// Gives null for an unknown id.
    /// </summary>
    public static OnboardingTask? Find(string taskId) => Array.Find(TASKS, task => task.Id == taskId);

    public static IReadOnlyList<string> AllTasks(UserInfo userInfo) => userInfo.accountInfo.HasShortTaskList ? allTasks54 : allTasks;

    /// <summary>
    /// Locked tasks count as unclaimed too, so this is true only when each task on the account's
    /// list is claimed.
    /// </summary>
    public static bool AllTasksClaimed(UserInfo userInfo) => GetUserVisibleTasks(userInfo).Count == 0;

    /// <summary>
    /// Claimed counts as complete, so that claiming a reward doesn't hold back the tasks that
    /// depend on this one.
    /// </summary>
    public static bool IsTaskComplete(UserOnboarding userOnboarding, string taskId) =>
        GetCurrentTaskState(userOnboarding, taskId) is TaskStateType.TASK_COMPLETE or TaskStateType.TASK_CLAIMED;

    /// <summary>
    /// A task without an entry in the record is locked, so new tasks need no change to existing
    /// records.
    /// </summary>
    public static TaskStateType GetCurrentTaskState(UserOnboarding userOnboarding, string taskId) =>
        userOnboarding.tasks.GetValueOrDefault(taskId, TaskStateType.TASK_LOCKED);

    /// <summary>
    /// Tells a missing entry from a stored one, which GetCurrentTaskState can't do: a stored
    /// TASK_LOCKED gives true here.
    /// </summary>
    public static bool HasTaskRevealed(UserOnboarding userOnboarding, string taskId) => userOnboarding.tasks.ContainsKey(taskId);

    public static int GetHardCurrencyRewardForTask(string taskId) => Find(taskId)?.Diamonds ?? 0;

    /// <summary>All tasks that aren't claimed yet, with complete ones first and locked ones last.</summary>
    public static List<TaskInfo> GetUserVisibleTasks(UserInfo userInfo) =>
    [
        .. from id in AllTasks(userInfo)
           let state = GetCurrentTaskState(userInfo.userOnboarding, id)
           where state != TaskStateType.TASK_CLAIMED
           orderby state descending
           select new TaskInfo(id, state),
    ];

    /// <summary>
    /// Has no condition, so the first check of this task completes it.
    /// </summary>
    private static TaskStateType GetTaskStatusBasicTraining(UserInfo user) => TaskStateType.TASK_COMPLETE;

    /// <summary>
    /// Judges by the card REINFORCEMENTS in the player's collection, not by a record of the chest.
    /// </summary>
    private static TaskStateType GetTaskStatusOpenFirstBattleChest(UserInfo user) =>
        CompleteIf(user.newDeckInfo.cards.ContainsKey(CardType.REINFORCEMENTS));

    private static TaskStateType GetTaskStatusUpgradeAirRaid(UserInfo user) => CompleteIf(IsUpgraded(user, CardType.AIR_RAID));

    /// <summary>
    /// This task and the next two in the chain share one counter, with thresholds of 1, 2 and 3.
    /// After one win this one is complete, while COMPLETE_TRAINING is only unlocked.
    /// </summary>
    private static TaskStateType GetTaskStatusWinSecondMatch(UserInfo user) => CompleteIf(user.statsInfo.BattleWins >= 1);

    private static TaskStateType GetTaskStatusCompleteTraining(UserInfo user) => CompleteIf(user.statsInfo.BattleWins >= 2);

    private static TaskStateType GetTaskStatusClaimDailyReward(UserInfo user) => CompleteIf(user.economyInfo.dailyRewardsClaimed >= 1);

    private static TaskStateType GetTaskStatusCompleteWinFirstOnlineBattle(UserInfo user) => CompleteIf(user.statsInfo.BattleWins >= 3);

    private static TaskStateType GetTaskStatusCompleteReach100Trophies(UserInfo user) => CompleteIf(user.statsInfo.maxPoints >= 100);

    private static TaskStateType GetTaskStatusUpgradeReinforcements(UserInfo user) =>
        CompleteIf(IsUpgraded(user, CardType.REINFORCEMENTS));

    private static TaskStateType GetTaskStatusCompleteReachLeague2(UserInfo user) =>
        CompleteIf(InformationController.Instance.GameData.GetLeagueFromPoints(user.statsInfo.maxPoints) >= 1);

    /// <summary>
    /// Never gives TASK_LOCKED. A locked task whose predecessor is complete therefore becomes
    /// unlocked at its next check, even if its own condition isn't met.
    /// </summary>
    private static TaskStateType CompleteIf(bool isMet) => isMet ? TaskStateType.TASK_COMPLETE : TaskStateType.TASK_UNLOCKED;

    /// <summary>
    /// A missing card gives null, which doesn't match the pattern, so the result is false. Level 1
    /// is false as well, and level 2 is true.
    /// </summary>
    private static bool IsUpgraded(UserInfo user, CardType card) => user.newDeckInfo.cards.GetValueOrDefault(card) is { level: >= 2 };
}
