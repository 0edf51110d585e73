/*
 * Shows one onboarding task as a row that is reused for different tasks. The constructor builds
 * the fixed parts, and Initialize fills them for a task and picks the button by its state. Texts,
 * icon and reward are looked up in OnboardingTasks by the task's id. TasksView attaches the click
 * handlers once per row, and they read TaskInfo when clicked.
 */
namespace EmberAndOath.Client;

/// <summary>A task in the list, with its reward, and with a button for help or for claiming the reward.</summary>
public sealed class TaskItem : ListRow, IPoolObject<TaskInfo>
{
    private const float ICON = 120, TEXT_LEFT = 160;

    public readonly EmberButton HelpButton = Button(LocKey.ONBOARDING_TASKS_HELP, ButtonKind.IRON);
    public readonly EmberButton ClaimButton = Button(LocKey.CLAIM, ButtonKind.EMBER);

    private readonly Image taskImage = new() { KeepsAspect = true, Touchable = false, Place = Place.At(Spot.LEFT, 22, 0, ICON, ICON) };
    private readonly Caption taskLabel = new()
    {
        Format = TextStyle.Body(48), LocalizesAlignment = true, Place = Place.Top(70, TEXT_LEFT, 14, 20),
    };
    private readonly PictureCount rewardLabel = new(60, "hardcurrency") { Place = Place.At(Spot.BOTTOM_LEFT, TEXT_LEFT, 30, 160, 70) };
    private readonly LockMark locked = new() { Size = 76, Place = Place.At(Spot.BOTTOM_LEFT, 76, 26) };

    public TaskItem()
    {
        Height = 206;
        Touchable = false;
        Children = [taskImage, locked, taskLabel, rewardLabel, HelpButton, ClaimButton];
    }

    /// <summary>
    /// Must always hold the task on display, since a click on either button sends the id from here.
    /// </summary>
    public TaskInfo TaskInfo { get; private set; }

    /// <summary>
    /// Sets everything that depends on the task, because a reused row still has the values of its
    /// last one.
    /// </summary>
    public void Initialize(TaskInfo taskInfo)
    {
        TaskInfo = taskInfo;
        IsGain = taskInfo.taskStateType == TaskStateType.TASK_COMPLETE;

        taskLabel.Text = GetTaskInstructions(taskInfo.taskId);
        taskImage.Sprite = GetTaskIcon(taskInfo.taskId);
        rewardLabel.Count = OnboardingTasks.GetHardCurrencyRewardForTask(taskInfo.taskId);
        locked.Active = taskInfo.taskStateType == TaskStateType.TASK_LOCKED;

        // Locked and unlocked tasks offer help, complete ones offer the claim. Both buttons have
        // the same place, so they must not be active together.
        HelpButton.Active = taskInfo.taskStateType < TaskStateType.TASK_COMPLETE;
        ClaimButton.Active = IsGain;
        // Enabled again here, in case the button was disabled during the row's last use.
        ClaimButton.Interactable = true;
        ClaimButton.Glow = 24;
    }

    /// <summary>
    /// An unknown id gives an empty text, and likewise no icon and a reward of 0, instead of an
    /// exception.
    /// </summary>
    private static string GetTaskInstructions(string taskId) => OnboardingTasks.Find(taskId) is { } task ? Localization.Say(task.Instruction) : "";

    private static Sprite? GetTaskIcon(string taskId) => OnboardingTasks.Find(taskId) is { } task ? Artwork.Picture(task.Icon) : null;

    private static EmberButton Button(LocKey words, ButtonKind kind) =>
        new() { Text = Localization.Say(words), Kind = kind, Place = Place.At(Spot.BOTTOM_RIGHT, 20, 20, 320, 96) };
}
