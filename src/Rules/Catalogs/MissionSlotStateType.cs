/*
 * Tells what a mission slot holds; an unset value means EMPTY.
 */
namespace EmberAndOath.Rules;

public enum MissionSlotStateType
{
    EMPTY = 0,
    MISSION_AVAILABLE = 1,
    MISSION_COMPLETE = 2,
}
