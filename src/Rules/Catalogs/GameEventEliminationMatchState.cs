namespace EmberAndOath.Rules;

/// <summary>Result of one bracket match.</summary>
public enum GameEventEliminationMatchState
{
    PENDING = 0,
    TOP_WINS = 1,
    BOTTOM_WINS = 2,
    TOP_WINS_BY_DEFAULT = 3,
    BOTTOM_WINS_BY_DEFAULT = 4,
    ELIMINATED = 5,
}
