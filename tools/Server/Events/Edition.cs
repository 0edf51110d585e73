using Newtonsoft.Json;

namespace EmberAndOath.Server;

/// <summary>What is kept of one serie of an event. A tournament's rivals aren't: they follow from the world's seed.</summary>
public sealed class Edition
{
    public GameEventType type;
    public int serie;
    public List<EventTeam> teams = [];
    public List<UserGameEventInvitation> invitations = [];
    public List<UserGameEventAutoMatch> autoMatches = [];

    /// <summary>An elimination's pairings, from when its lists have closed.</summary>
    public List<List<Pairing>> rounds = [];

    /// <summary>How many of a tournament's phases have ended and sent their best on.</summary>
    public int closedPhases;
    public bool isOver;
    public List<long> winnerIds = [];

    [JsonIgnore] public string Channel => $"gameEvent_{type}_{serie}";

    public EventTeam? TeamOf(long userId) => teams.Find(team => team.entry.userIds.Contains(userId));
}

/// <summary>A team with a person in it.</summary>
public sealed class EventTeam
{
    public UserGameEvent entry = new();
    public Dictionary<int, UserGameEventPhase> phases = [];

    /// <summary>Of the time before the world began: its results are drawn by lot, like those of made-up players.</summary>
    public bool isInvented;
}
