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

    internal static int CalculateWithoutHandicap(Game game, Player player) =>
        GetFixedIncome(game, player) ?? CalculateEarnings(game, player);

    private static int? GetFixedIncome(Game game, Player player)
    {
        if (game.AttackRoundNumber < player.FixedReinforcements.Count)
            return player.FixedReinforcements[game.AttackRoundNumber];
        return game.AttackRoundNumber == Game.FIRST_ROUND ? game.gameSettings.initialReinforcementCount : null;
    }

    // Sabotage takes at least one troop, even from nothing: the result may be below 0.
    private static int CalculateEarnings(Game game, Player player)
    {
        int continents = game.Map.GetContinentsOwnedByPlayer(player).Sum(continent => continent.Bonus);
        int territories = (int)(game.gameSettings.troopsPerNation * player.NationsOwnedIds.Count);
        int income = Math.Max(continents + territories, game.gameSettings.minReinforcementCount);

        foreach (var factory in player.warProductionFactories)
            income += Card.WAR_PRODUCTION_TROOP_COUNT[factory.level - 1, factory.round];
        income += player.MoraleBoostTroops;

        return player.Sabotaged > 0 ? income - Math.Max(1, (int)(player.Sabotaged * income)) : income;
    }
}
