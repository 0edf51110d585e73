namespace EmberAndOath.Rules;

/// <summary>What the players do in a round.</summary>
public enum RoundType
{
    SELECT_CARDS = 0,
    SELECT_NATIONS = 1,
    COMMAND_CENTER_SELECTION = 2,
    FIRST_REINFORCEMENTS = 3,
    REINFORCEMENT = 4,
    FIRST_ATTACK = 5,
    ATTACK = 6,
}
