namespace EmberAndOath.Client;

/// <summary>One of the first steps that older accounts are set. The server keeps its state; the game decides when that changes.</summary>
/// <param name="UnlocksAfter">The id of the task that must be complete first.</param>
/// <param name="Status">The state that a player has earned, once the task is unlocked. None where only the server decides.</param>
public sealed record OnboardingTask(
    string Id, int Diamonds, LocKey Instruction, string Icon, string? UnlocksAfter, Func<UserInfo, TaskStateType>? Status)
{
    /// <summary>Changes nothing. States only move forward.</summary>
    /// <returns>Whether the new state is one to tell the server of.</returns>
    public bool GetTaskStatus(UserInfo user, out TaskStateType state)
    {
        TaskStateType before = state = OnboardingTasks.GetCurrentTaskState(user.userOnboarding, Id);
        bool isHeldBack = before == TaskStateType.TASK_LOCKED
            && UnlocksAfter is not null && !OnboardingTasks.IsTaskComplete(user.userOnboarding, UnlocksAfter);
        if (Status is null || isHeldBack || before >= TaskStateType.TASK_COMPLETE)
            return false;

        state = Status(user);
        return state != before;
    }
}
