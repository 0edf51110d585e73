/*
 * Orders a task's states from locked to claimed; unset means TASK_LOCKED.
 */
namespace EmberAndOath.Rules;

public enum TaskStateType
{
    TASK_LOCKED = 0,
    TASK_UNLOCKED = 1,
    TASK_COMPLETE = 2,
    TASK_CLAIMED = 3,
}
