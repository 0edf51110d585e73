/*
 * Pairs a mission's type with what it pays; MissionSlot tracks progress.
 */
namespace EmberAndOath.Client;

public sealed class Mission
{
    public MissionType type;

    // The reward
    public int xp, tokens;
}
