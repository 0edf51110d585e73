using Newtonsoft.Json;

namespace EmberAndOath.Server;

/// <summary>What is saved of one serie of an event. The made-up rivals of a tournament aren't: they are computed from the world's seed.</summary>
public sealed class Edition
{
    public GameEventType type;
    public int serie;
    public List<EventTeam> teams = [];
    public List<UserGameEventInvitation> invitations = [];
    public List<UserGameEventAutoMatch> autoMatches = [];

    /// <summary>The pairings of an elimination, round by round. Empty until its time for joining is over.</summary>
    public List<List<Pairing>> rounds = [];

    /// <summary>How many phases of a tournament have ended. Their best teams have entered the next one.</summary>
    public int closedPhases;
    public bool isOver;
    public List<long> winnerIds = [];

    [JsonIgnore] public string Channel => $"gameEvent_{type}_{serie}";

    public EventTeam? TeamOf(long userId) => teams.Find(team => team.entry.userIds.Contains(userId));
}

/// <summary>A team with at least one real player.</summary>
public sealed class EventTeam
{
    public UserGameEvent entry = new();
    public Dictionary<int, UserGameEventPhase> phases = [];

    /// <summary>Seeded as part of an event that is over. Its results are random, like those of made-up players.</summary>
    public bool isInvented;
}
