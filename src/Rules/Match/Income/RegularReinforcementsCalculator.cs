namespace EmberAndOath.Rules;

/// <summary>The income of every match but the tutorial.</summary>
public sealed class RegularReinforcementsCalculator : ReinforcementsCalculator
{
    public int CalculateReinforcements(Game game, Player player)
    {
        if (player.Lost)
            return 0;
        return GetFixedIncome(game, player) ?? CalculateEarnings(game, player) + player.Handicap;
    }

    /// <summary>How many troops the player gets only because his land brings fewer than the minimum. It doesn't count while the income is fixed.</summary>
    public static int GetMinimumShare(Game game, Player player) =>
        Math.Max(0, game.gameSettings.minReinforcementCount - CalculateFromLand(game, player));

    internal static int CalculateWithoutHandicap(Game game, Player player) =>
        GetFixedIncome(game, player) ?? CalculateEarnings(game, player);

    private static int? GetFixedIncome(Game game, Player player)
    {
        if (game.AttackRoundNumber < player.FixedReinforcements.Count)
            return player.FixedReinforcements[game.AttackRoundNumber];
        return game.AttackRoundNumber == Game.FIRST_ROUND ? game.gameSettings.initialReinforcementCount : null;
    }

    private static int CalculateFromLand(Game game, Player player) =>
        game.Map.GetContinentsOwnedByPlayer(player).Sum(continent => continent.Bonus)
            + (int)(game.gameSettings.troopsPerNation * player.NationsOwnedIds.Count);

    // Sabotage takes at least one troop, even from nothing: the result may be below 0.
    private static int CalculateEarnings(Game game, Player player)
    {
        int income = Math.Max(CalculateFromLand(game, player), game.gameSettings.minReinforcementCount);
        foreach (var factory in player.warProductionFactories)
            income += Card.WAR_PRODUCTION_TROOP_COUNT[factory.level - 1, factory.round];
        income += player.MoraleBoostTroops;

        return player.Sabotaged > 0 ? income - Math.Max(1, (int)(player.Sabotaged * income)) : income;
    }
}
