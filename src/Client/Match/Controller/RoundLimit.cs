/*
 * Picks the general's line by the distance to the last round, or null if there is nothing to say.
 * Challenges ignore maxAttackRounds and use a length of their own; the general limit needs a
 * positive maximum and starts with round 2.
 */
namespace EmberAndOath.Client;

/// <summary>What the general says when a match nears its last round.</summary>
public static class RoundLimit
{
    /// <summary>
    /// The rounds announced include the current one: round 8 gives 10 + 1 - 8 = 3.
    /// </summary>
    private const int CHALLENGE_ROUNDS = 10;

    /// <summary>Ready to be read; none in most rounds.</summary>
    public static string? GetAdvice(GameContext context, int maxAttackRounds, int attackRound) => context switch
    {
        GameContext.CHALLENGE => attackRound switch
        {
            CHALLENGE_ROUNDS - 2 or CHALLENGE_ROUNDS - 1 => Localization.Say(LocKey.CHALLENGE_GENERAL_X_ROUNDS_MORE, CHALLENGE_ROUNDS + 1 - attackRound),
            CHALLENGE_ROUNDS => Localization.Say(LocKey.CHALLENGE_GENERAL_LAST_ROUND),
            _ => null,
        },
        GameContext.TUTORIAL or GameContext.FIXED => null,
        _ when maxAttackRounds <= 0 || attackRound <= 1 => null,
        _ => (maxAttackRounds - attackRound) switch
        {
            1 or 2 => Localization.Say(LocKey.ROUND_LIMIT_X_ROUNDS_LEFT, maxAttackRounds - attackRound + 1),
            0 => Localization.Say(LocKey.ROUND_LIMIT_LAST_ROUND),
            -1 => Localization.Say(LocKey.SUDDEN_DEATH_DESCRIPTION),
            _ => null,
        },
    };
}
