namespace EmberAndOath.Rules;

/// <summary>How far a match on the server has come.</summary>
public enum MatchState
{
    LOBBY = 0,
    STARTING = 1,
    RUNNING = 2,
    FINISHED = 3,
    CANCELED = 4,
    DRAFT = 5,
}
