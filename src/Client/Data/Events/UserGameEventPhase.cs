namespace EmberAndOath.Client;

/// <summary>The standing of the player's team in one phase of an event.</summary>
public sealed class UserGameEventPhase : IClearable
{
    public GameEventType gameEventType;
    public int serie, phase, group;
    public List<long> userIds = [];
    public int points;
    public long updateDate;
    public List<int> positions = [];

    public void Clear()
    {
        userIds.Clear();
        positions.Clear();
    }
}
