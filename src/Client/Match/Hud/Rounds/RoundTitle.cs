namespace EmberAndOath.Client;

public static class RoundTitle
{
    /// <summary>"Round 4/15", or "Round 4" without a limit.</summary>
    public static string Write(int round, int maxAttackRounds) => Write($"{round}", maxAttackRounds);

    /// <param name="round">The number, which may have tags of its own.</param>
    public static string Write(string round, int maxAttackRounds) => Localization.Prepare(maxAttackRounds > 0
        ? Localization.Fill(LocKey.ROUND_WITH_MAX, round, maxAttackRounds)
        : Localization.Fill(LocKey.ROUND, round));
}
