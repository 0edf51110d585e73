namespace EmberAndOath.Client;

public static class RoundTitle
{
    private const string PLAIN = "{0}";

    /// <summary>"Round 4/15", or "Round 4" without a limit, also when a tie prolongs the match beyond it.</summary>
    /// <param name="numberFormat">May put tags around the number.</param>
    public static string Write(Game game, string numberFormat = PLAIN) => Write(game.AttackRoundNumber, game.gameSettings.maxAttackRounds, numberFormat);

    public static string Write(int round, int maxAttackRounds, string numberFormat = PLAIN)
    {
        string number = string.Format(numberFormat, round);
        return Localization.Prepare(round <= maxAttackRounds
            ? Localization.Fill(LocKey.ROUND_WITH_MAX, number, maxAttackRounds)
            : Localization.Fill(LocKey.ROUND, number));
    }
}
