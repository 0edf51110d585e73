namespace EmberAndOath.Rules;

/// <summary>The tutorial's income: a fixed start for the person, nothing yet for the computer.</summary>
public sealed class TutorialReinforcementsCalculator : ReinforcementsCalculator
{
    private const int FIXED_ROUNDS = 3;
    private const int FIXED_TROOPS = 8;

    /// <summary>These troops are given, not earned: nothing that the player holds adds up to them.</summary>
    public static bool IsGift(Game game) =>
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
