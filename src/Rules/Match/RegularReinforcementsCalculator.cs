/*
 * Works out the troops a player receives, taking the first source that applies: nothing after a
 * loss, a fixed amount, the opening amount, or the calculated income plus handicap.
 */
namespace EmberAndOath.Rules;

/// <summary>The income of every match but the tutorial.</summary>
public sealed class RegularReinforcementsCalculator : ReinforcementsCalculator
{
    public int CalculateReinforcements(Game game, Player player)
    {
        if (player.Lost)
            return 0;
        // With three fixed amounts, attack rounds 0 to 2 return them unchanged, without handicap.
        if (game.AttackRoundNumber < player.FixedReinforcements.Count)
            return player.FixedReinforcements[game.AttackRoundNumber];
        if (game.AttackRoundNumber == Game.FIRST_ROUND)
            return game.gameSettings.initialReinforcementCount;
        return CalculateIncome(game, player) + player.Handicap;
    }

    /// <summary>What territories, continents, factories and morale bring, less what sabotage takes. May be below 0.</summary>
    internal static int CalculateIncome(Game game, Player player)
    {
        int continents = game.Map.GetContinentsOwnedByPlayer(player).Sum(continent => continent.Bonus);
        // The cast drops the fraction: 7 territories at 0.5 bring 3 troops.
        int territories = (int)(game.gameSettings.troopsPerNation * player.NationsOwnedIds.Count);
        int income = Math.Max(continents + territories, game.gameSettings.minReinforcementCount);

        foreach (var factory in player.warProductionFactories)
            income += Card.WAR_PRODUCTION_TROOP_COUNT[factory.level - 1, factory.round];
        income += player.MoraleBoostTroops;

        // The share is taken after the minimum, factories and morale, and costs at least 1: an
        // income of 3 at 0.2 becomes 2.
        if (player.Sabotaged > 0)
            income -= Math.Max(1, (int)(player.Sabotaged * income));
        return income;
    }
}
