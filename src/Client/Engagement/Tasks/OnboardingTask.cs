namespace EmberAndOath.Client;

/// <summary>A task of the <see cref="OnboardingKind.TASKS"/>. The server stores its state, but the client decides when it changes.</summary>
/// <param name="UnlocksAfter">The id of the task that must be complete first.</param>
/// <param name="Status">Computes the state of an unlocked task from the player's record. Null if only the server changes the state.</param>
public sealed record OnboardingTask(
    string Id, int Diamonds, LocKey Instruction, string Icon, string? UnlocksAfter, Func<UserInfo, TaskStateType>? Status)
{
    /// <summary>Computes the new state, without storing it. A complete task stays complete.</summary>
    /// <returns>Whether the state has changed and must be sent to the server.</returns>
    public bool GetTaskStatus(UserInfo user, out TaskStateType state)
    {
        TaskStateType before = OnboardingTasks.GetCurrentTaskState(user.userOnboarding, Id);
        state = before;
        bool isHeldBack = before == TaskStateType.TASK_LOCKED
            && UnlocksAfter is not null && !OnboardingTasks.IsTaskComplete(user.userOnboarding, UnlocksAfter);
        if (Status is null || isHeldBack || before >= TaskStateType.TASK_COMPLETE)
            return false;

        state = Status(user);
        return state != before;
    }
}
