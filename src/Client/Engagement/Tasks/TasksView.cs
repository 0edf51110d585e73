namespace EmberAndOath.Client;

/// <summary>The tasks that aren't claimed yet. After the last one, the home page shows the <see cref="SeasonView"/> in this place.</summary>
public sealed class TasksView : Panel
{
    public Signal<string> OnHelpWithTask = new(), OnClaimTask = new();

    private readonly PooledList<TaskItem, TaskInfo> tasksContainer = new() { Place = Place.Fill(30, 136, 14, 34) };
    private readonly BusyFlames refreshingGo = new() { Place = Place.At(Spot.BOTTOM, 0, -110), Active = false };

    public TasksView()
    {
        Children =
        [
            new Caption
            {
                Text = Localization.Say(LocKey.ONBOARDING_TASKS_HEADER), Format = TextStyle.PANEL_TITLE.Centred, Place = Place.Top(90, 60, 34, 60),
            },
            tasksContainer, refreshingGo,
        ];
        tasksContainer.OnNewItem += item =>
        {
            item.HelpButton.onClick += () => OnHelpWithTask.Invoke(item.TaskInfo.taskId);
            item.ClaimButton.onClick += () => OnClaimTask.Invoke(item.TaskInfo.taskId);
        };
    }

    public bool IsRefreshing { set => refreshingGo.Active = value; }

    public void UpdateUI(IEnumerable<TaskInfo> tasks) => tasksContainer.Show(tasks);

    public void FocusOn(string taskId)
    {
        if (GetItemForTask(taskId) is { } item)
            tasksContainer.Reveal(item);
    }

    /// <summary>Null if the list isn't shown or doesn't contain the task.</summary>
    public TaskItem? GetItemForTask(string taskId) =>
        SceneObject.ActiveInHierarchy ? tasksContainer.Items.Find(item => item.TaskInfo.taskId == taskId) : null;
}
