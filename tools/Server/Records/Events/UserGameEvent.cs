namespace EmberAndOath.Server;

/// <summary>A team's entry in one serie. Tickets and rewards are listed in the order of its players.</summary>
public sealed class UserGameEvent
{
    public List<long> userIds = [];
    public GameEventType gameEventType;
    public int serie;
    public List<int> tickets = [], ticketsPurchased = [];
    public int position;
    public List<List<UserGameEventReward>> rewards = [];
    public int totalCollectionPoints;
}

public sealed class UserGameEventReward
{
    public GameEventReward reward = new();
    public bool claimed;
}
