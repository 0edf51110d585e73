namespace EmberAndOath.Rules;

/// <summary>Who holds a seat.</summary>
public enum SlotState
{
    OPEN = 0,
    HUMAN = 1,
    CPU = 2,
    CLOSED = 3,
    RESERVED = 4,
}
