/*
 * Keeps the team, tickets, rewards and standing of one entry, and picks the teammates out of the
 * team by the local player's id.
 */
namespace EmberAndOath.Client;

/// <summary>The player's team in one serie of an event.</summary>
public sealed class UserGameEvent : IClearable
{
    public GameEventType gameEventType;
    public int serie;

    /// <summary>The whole team, including the player.</summary>
    public List<long> userIds = [];
    public List<int> tickets = [];
    public List<int> ticketsPurchased = [];
    public List<List<UserGameEventReward>> rewards = [];
    public int position;
    public int totalCollectionPoints;

    /// <summary>
    /// The position and points are not reset here.
    /// </summary>
    public void Clear()
    {
        userIds.Clear();
        tickets.Clear();
        ticketsPurchased.Clear();
        rewards.Clear();
    }

    /// <summary>
    /// Builds a new list, so changing it leaves userIds alone.
    /// </summary>
    public List<long> GetTeammateUserIds() => userIds.FindAll(userId => userId != InformationController.LocalUserId);
}

public sealed class UserGameEventReward
{
    public GameEventReward reward = new();
    public bool claimed;
}
