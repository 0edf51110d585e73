namespace EmberAndOath.Rules;

/// <summary>The characters that sit in the computer seats of an offline match.</summary>
public enum AIPlayer
{
    KARVEN = 0,
    BELLOND = 1,
    GRIMSAW = 2,
    WENDMORE = 3,
    RAUVIN = 4,
    KESHIN = 5,
    ORLASK = 6,
    HADRELL = 7,
    LOTHEN = 8,
}
