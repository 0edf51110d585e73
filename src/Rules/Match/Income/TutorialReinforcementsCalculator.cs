namespace EmberAndOath.Rules;

/// <summary>The income in the tutorial. In the first rounds, the player gets a fixed number of troops, and the computer none.</summary>
public sealed class TutorialReinforcementsCalculator : ReinforcementsCalculator
{
    private const int FIXED_ROUNDS = 3;
    private const int FIXED_TROOPS = 8;

    /// <summary>Whether the income is the fixed one, which doesn't result from the player's territories and continents.</summary>
    public static bool IsFixed(Game game) =>
        game.reinforcementsCalculator is TutorialReinforcementsCalculator && game.RoundNumber <= FIXED_ROUNDS;

    public int CalculateReinforcements(Game game, Player player)
    {
        if (player.Lost)
            return 0;

        RulesHost.LogInfo($"reinforcements for round number: {game.RoundNumber}");
        if (game.RoundNumber <= FIXED_ROUNDS)
            return player.isAiControlled ? 0 : FIXED_TROOPS;
        return RegularReinforcementsCalculator.CalculateWithoutHandicap(game, player);
    }
}
