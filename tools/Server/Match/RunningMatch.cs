namespace EmberAndOath.Server;

/// <summary>One match from its first round to its last: its state, who takes part, and what they have committed.</summary>
public sealed class RunningMatch
{
    private const int OBJECTIVE_SECONDS = 15;

    private readonly Dictionary<long, List<PlayerAction>> committed = [];
    private readonly List<string> rounds = [];

    /// <summary>Continues from the state as it is read back from JSON, so that the server and all clients have exactly the same one.</summary>
    public RunningMatch(long id, GameSettings settings, MapData map, IEnumerable<User> users)
    {
        Game dealt = Game.Create(map, settings, GameContext.ONLINE);
        dealt.StartGame();
        Id = id;
        StartJson = dealt.Write();
        Game = Game.Read(StartJson, map, GameContext.ONLINE);
        Seats = [.. users.Select(user => new Seat(user))];
    }

    public long Id { get; }
    public QueueType Queue { get; init; }
    public string? EliminationMatchId { get; init; }
    public Game Game { get; }
    public GameSettings Settings => Game.gameSettings;
    public string StartJson { get; }

    /// <summary>The actions of each round that was played, as JSON. With <see cref="StartJson"/> they are the replay.</summary>
    public IReadOnlyList<string> Rounds => rounds;

    /// <summary>The number of the round that was played last; 0 before the first.</summary>
    public int PlayedRound { get; private set; }

    /// <summary>The seats of users. The server itself plays those of made-up ones.</summary>
    public IReadOnlyList<Seat> Seats { get; }

    public HashSet<User> Spectators { get; } = [];

    /// <summary>The player whose client plans for the computer players. Null when the server does so.</summary>
    public Seat? BotHost { get; set; }

    /// <summary>How long a round lasts at least while only made-up players play, so that it can be watched.</summary>
    public long RestsUntil { get; set; }

    public IEnumerable<Seat> Present => Seats.Where(seat => seat.IsPresent);

    /// <summary>Everybody who is sent the rounds.</summary>
    public IEnumerable<User> Audience => Present.Select(seat => seat.User).Concat(Spectators);

    /// <summary>True while the client of any player still shows the last round.</summary>
    public bool IsSimulating => Present.Any(seat => !seat.IsPlanning);

    public int TurnSeconds => Settings.turnDuration
        + (Game.RoundNumber == Game.FIRST_ROUND && Settings.objectives && Game.Map.Objectives.Count > 0 ? OBJECTIVE_SECONDS : 0);

    /// <summary>The living players who haven't committed this round.</summary>
    public List<Player> Awaited => Game.GetPlayersAlive().FindAll(player => !HasCommitted(player.UserId));

    public string CommittedJson => RulesJson.Write(committed);

    /// <summary>The same for spectators, who could betray the orders to another player.</summary>
    public string EndedTurnsJson => RulesJson.Write(committed.ToDictionary(plan => plan.Key, plan => WithoutOrders(plan.Value)));

    public static List<PlayerAction> WithoutOrders(List<PlayerAction> plan) => plan.FindAll(action => action is EndTurnAction);

    public Seat? SeatOf(long userId) => Seats.FirstOrDefault(seat => seat.User.Id == userId);

    public bool HasCommitted(long userId) => committed.ContainsKey(userId);

    public void Commit(long userId, List<PlayerAction> actions) => committed[userId] = actions;

    /// <returns>The orders of the withdrawn plan, which the player's client keeps.</returns>
    public List<PlayerAction> Withdraw(long userId) => committed.Remove(userId, out List<PlayerAction>? actions)
        ? actions.FindAll(action => action is not (EndTurnAction or SelectNationAction or SelectCardsAction))
        : [];

    /// <summary>The time that a player has left, or for a spectator that of the slowest player.</summary>
    public int SecondsLeft(Seat? seat, long now) =>
        Math.Min(TurnSeconds, seat?.SecondsLeft(now) ?? Seats.Select(other => other.SecondsLeft(now)).DefaultIfEmpty().Max());

    /// <summary>Merges the committed plans, and plays them as they are read back from the JSON that clients get.</summary>
    /// <returns>The number of its actions.</returns>
    public int PlayRound()
    {
        rounds.Add(RulesJson.Write(RoundMerge.Merge(Game, committed)));
        committed.Clear();
        PlayedRound = Game.RoundNumber;
        var actions = RulesJson.Read<List<PlayerAction>>(rounds[^1]);
        RoundPlay.Play(Game, actions);
        return actions.Count;
    }
}
