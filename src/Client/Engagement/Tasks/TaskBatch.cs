using System.Collections;

namespace EmberAndOath.Client;

/// <summary>Sends changed states of tasks to the server, and stores them in the player's record after the server has accepted them.</summary>
internal sealed class TaskBatch(Component owner)
{
    private const float FIRST_PAUSE = 2, LONGEST_PAUSE = 60;

    private readonly Dictionary<string, TaskStateType> taskStates = [];
    private readonly HashSet<string> completed = [];
    private OnboardingServiceResult? answer;

    /// <summary>Whether the server has refused the changes. Sending them again wouldn't help.</summary>
    public bool IsRefused => answer == OnboardingServiceResult.INVALID_DATA;

    private static UserInfo User => InformationController.Instance.UserInfo;

    /// <summary>Whether the task was completed by this batch, not before.</summary>
    public bool HasCompleted(string taskId) => completed.Contains(taskId);

    /// <summary>Checks the tasks for new states, and sends those until the server has accepted or refused them.</summary>
    public IEnumerator Advance(bool showsSpinner, params string[] taskIds)
    {
        foreach (string taskId in taskIds)
        {
            if (OnboardingTasks.Find(taskId)!.GetTaskStatus(User, out TaskStateType state))
                taskStates[taskId] = state;
        }

        for (float pause = FIRST_PAUSE; taskStates.Count > 0 && !IsRefused; pause = MathF.Min(2 * pause, LONGEST_PAUSE))
        {
            answer = null;
            if (showsSpinner && pause == FIRST_PAUSE)
                yield return Wait.Until(() => ServerCall.Start(owner, call => _SetTaskStates(call.End)));
            else
                _SetTaskStates(null);
            yield return Wait.Until(() => answer is not null);
            if (taskStates.Count > 0 && !IsRefused)
                yield return Wait.Seconds(pause);
        }
    }

    private void _SetTaskStates(Action? answered)
    {
        Log.Info($"_SetTaskStates:{string.Concat(taskStates.Select(change => $"\n{change.Key}: {change.Value}"))}");
        OnboardingService.ChangeTaskStates(taskStates, result =>
        {
            answered?.Invoke();
            answer = result;
            if (result == OnboardingServiceResult.SUCCESS)
                Apply();
            EventsManager.Instance.OnTaskStatesChanged.Invoke();
        });
    }

    private void Apply()
    {
        foreach ((string taskId, TaskStateType state) in taskStates)
        {
            User.userOnboarding.tasks[taskId] = state;
            if (state == TaskStateType.TASK_COMPLETE && completed.Add(taskId))
                AnalyticsController.Instance.LogEvent(AnalyticsController.COMPLETE_TASK, new() { [AnalyticsController.TASK] = taskId });
        }

        taskStates.Clear();
    }
}
