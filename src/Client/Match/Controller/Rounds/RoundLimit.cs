namespace EmberAndOath.Client;

/// <summary>The general's announcements before the last rounds of a match.</summary>
public static class RoundLimit
{
    /// <summary>The localized text; null in most rounds.</summary>
    public static string? GetAdvice(int maxAttackRounds, int attackRound) => (maxAttackRounds - attackRound) switch
    {
        _ when maxAttackRounds <= 0 || attackRound <= 1 => null,
        1 or 2 => Localization.Say(LocKey.ROUND_LIMIT_X_ROUNDS_LEFT, maxAttackRounds - attackRound + 1),
        0 => Localization.Say(LocKey.ROUND_LIMIT_LAST_ROUND),
        -1 => Localization.Say(LocKey.SUDDEN_DEATH_DESCRIPTION),
        _ => null,
    };
}
