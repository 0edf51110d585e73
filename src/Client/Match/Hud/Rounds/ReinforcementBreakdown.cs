using static EmberAndOath.Rules.LocKey;

namespace EmberAndOath.Client;

/// <summary>Where the troops of a round come from, as titles and amounts.</summary>
public static class ReinforcementBreakdown
{
    /// <param name="planned">The player's planned actions, because factories that he builds produce in the same round.</param>
    public static void Populate(List<(string title, string value)> items, out int totalReinforcements,
        Player player, IEnumerable<PlayerAction> planned, Func<int, string> getContinentName)
    {
        Game game = player.game;
        int total = 0;
        if (game.AttackRoundNumber == Game.FIRST_ROUND)
            Add(Text(START_TURN_FIRST_REINFORCEMENT), game.gameSettings.initialReinforcementCount);   // whatever he owns or builds
        else
            AddEarnings();
        totalReinforcements = total;

        void AddEarnings()
        {
            Add(Localization.Fill(START_TURN_NATIONS, player.NationsOwnedIds.Count),
                (int)(game.gameSettings.troopsPerNation * player.NationsOwnedIds.Count));
            foreach (Continent continent in game.Map.Continents.Where(continent => continent.IsOwnedBy(player)))
                Add(getContinentName(continent.ContinentId), continent.Bonus);

            int produced = planned.OfType<WarProductionAction>().Sum(action => WarProductionAction.GetTroops(action.GetCard(game)?.Level ?? 1, 0))
                + player.warProductionFactories.Sum(factory => WarProductionAction.GetTroops(factory.level, factory.round));
            if (produced > 0)
                Add(Text(START_TURN_WAR_PRODUCTION), produced);
            if (player.Handicap != 0)
                Add(Text(HANDICAP), player.Handicap);
        }

        void Add(string title, int troops)
        {
            items.Add((Localization.Prepare(title), Formats.Number(troops)));
            total += troops;
        }
    }

    /// <summary>
    /// Adds the troops that were left over, and what the minimum of the match and a planned boost give. The panel at a round's start doesn't
    /// need them: it shows only new troops and names the minimum by itself, and nothing is planned then.
    /// </summary>
    public static void AddExtras(List<(string title, string value)> items, Player player, IEnumerable<PlayerAction> planned)
    {
        Add(Text(START_TURN_LEFT_OVER), player.Reinforcements);
        if (NewTroops.IsIncomeFixed(player))
            return;

        Game game = player.game;
        Add(Formats.Write($"{Text(GAME_SETTINGS_MIN_TROOPS)} ({game.gameSettings.minReinforcementCount})"),
            RegularReinforcementsCalculator.GetMinimumShare(game, player));
        Add(Text(CardType.ATTACK_BONUS.GetNameKey()),
            planned.OfType<MoraleBoostAction>().Sum(boost => MoraleBoostAction.GetTroops(game, boost.UserId, boost.cardId)));

        void Add(string title, int troops)
        {
            if (troops > 0)
                items.Add((Localization.Prepare(title), Formats.Number(troops)));
        }
    }

    private static string Text(LocKey key) => Localization.LocalizeKey(key);
}
