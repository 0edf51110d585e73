/*
 * Holds a team's points and group in one phase of an event's serie.
 */
namespace EmberAndOath.Server;

public sealed class UserGameEventPhase
{
    public List<long> userIds = [];
    public GameEventType gameEventType;
    public int serie, phase, group, points;
    public long updateDate;
    public List<int> positions = [];
}
