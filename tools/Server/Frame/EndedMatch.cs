namespace EmberAndOath.Server;

/// <summary>An ended match, for <see cref="Area.MatchEnded"/>.</summary>
public sealed record EndedMatch
{
    public required long MatchId { get; init; }

    /// <summary><see cref="QueueType.NONE"/> for a match among friends.</summary>
    public required QueueType Queue { get; init; }
    public required GameSettings Settings { get; init; }

    /// <summary>The state in which it ended.</summary>
    public required Game Game { get; init; }

    /// <summary>The state from which it began, and the actions of each round played on that, as JSON: its replay.</summary>
    public required string StartJson { get; init; }
    public required IReadOnlyList<string> ActionJsons { get; init; }

    /// <summary>The seats that belong to a user, each with its result.</summary>
    public required IReadOnlyDictionary<User, MatchResultData> Results { get; init; }

    public string? EliminationMatchId { get; init; }
}
