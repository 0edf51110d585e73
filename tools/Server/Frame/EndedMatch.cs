namespace EmberAndOath.Server;

/// <summary>What whoever ran a match tells the areas: <c>Realm.Tell(area => area.MatchEnded(match))</c>.</summary>
public sealed record EndedMatch
{
    public required long MatchId { get; init; }

    /// <summary>None for a match among friends.</summary>
    public required QueueType Queue { get; init; }
    public required GameSettings Settings { get; init; }

    /// <summary>The state in which it ended.</summary>
    public required Game Game { get; init; }

    /// <summary>The state from which it began, and every action played on that, as JSON: its replay.</summary>
    public required string StartJson { get; init; }
    public required IReadOnlyList<string> ActionJsons { get; init; }

    /// <summary>The seats that belong to a user, each with its result. Areas add to it what they gave, such as an event's points.</summary>
    public required IReadOnlyDictionary<User, MatchResultData> Results { get; init; }

    public string? EliminationMatchId { get; init; }
}
