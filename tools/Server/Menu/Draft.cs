namespace EmberAndOath.Server;

/// <summary>A match whose players are found, and still choose its map and their decks.</summary>
public sealed class Draft(long matchId, GameSettings settings, List<QueueTicket> tickets, List<MapType> maps)
{
    public long MatchId => matchId;
    public GameSettings Settings => settings;
    public List<MapType> Maps => maps;
    public QueueType Queue => tickets[0].Queue;
    public string? EliminationMatchId => tickets[0].EliminationMatchId;
    public List<User> Users { get; } = tickets.ConvertAll(ticket => ticket.User);
    public HashSet<User> Confirmed { get; } = [];
    public Dictionary<User, MapType> Votes { get; } = [];
    public MapType? ChosenMap { get; set; }

    /// <summary>The scheduled end of the vote, or of the choice of decks.</summary>
    public IDisposable? NextStep { get; set; }

    public IEnumerable<User> VotersFor(MapType map) => Votes.Where(vote => vote.Value == map).Select(vote => vote.Key);

    public int WeightOf(MapType map) => VotersFor(map).Sum(user => user.IsVip ? 2 : 1);
}
