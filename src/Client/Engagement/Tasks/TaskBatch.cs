using System.Collections;

namespace EmberAndOath.Client;

/// <summary>The changes of one pass over the tasks. They count once the server has accepted them, stage by stage.</summary>
internal sealed class TaskBatch(Component owner)
{
    private const float FIRST_PAUSE = 2, LONGEST_PAUSE = 60;

    private readonly Dictionary<string, TaskStateType> taskStates = [];
    private readonly HashSet<string> completed = [];
    private OnboardingServiceResult? answer;

    /// <summary>The server won't have these changes, however often it is asked.</summary>
    public bool IsRefused => answer == OnboardingServiceResult.INVALID_DATA;

    private static UserInfo User => InformationController.Instance.UserInfo;

    /// <summary>The task was completed in this pass, not in an earlier one.</summary>
    public bool HasCompleted(string taskId) => completed.Contains(taskId);

    /// <summary>Looks at these tasks, and sends what has changed until the server has given its word on it.</summary>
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
            if ((answer = result) == OnboardingServiceResult.SUCCESS)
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
