/*
 * Wraps a planner to take a count of all troops whenever a turn is planned. Check must then be
 * called after each action, carried out or not, and compares the new count with the last one.
 * PlanTurn has to come first, because it sets the game and the first count.
 */
using EmberAndOath.Rules;

namespace EmberAndOath.Tools.Match;

/// <summary>Counts all troops after every action. Only the income and a few cards may bring new ones.</summary>
public sealed class TroopAudit(IPlanner planner) : IPlanner
{
    /// <summary>
    /// Players whose income has come since the last planning. Adding an id twice gives false, so a
    /// second income in the same round may bring nothing.
    /// </summary>
    private readonly HashSet<long> paid = [];

    private Game game = null!;
    private int troops;

    public List<PlayerAction> PlanTurn(Game game, Player player)
    {
        this.game = game;
        troops = Count();
        paid.Clear();
        return planner.PlanTurn(game, player);
    }

    public void Check(PlayerAction action, bool executed)
    {
        // The new count replaces the old one at once, so each action answers only for its own
        // gain. Losses always pass.
        int before = troops;
        troops = Count();
        int most = executed ? GetMostNewTroops(action) : 0;
        if (troops - before > most)
            throw new BrokenMatchException($"{troops - before} troops came from nothing: {RulesJson.Write(action)}");
        if (game.Map.Nations.Exists(nation => nation.Troops < 0 || nation.MilitiaTroops < 0))
            throw new BrokenMatchException($"A territory has fewer than no troops: {RulesJson.Write(action)}");
    }

    /// <summary>
    /// The last entry of a card's table is its limit, whatever the card really brought.
    /// </summary>
    private int GetMostNewTroops(PlayerAction action) => action switch
    {
        PrepareReinforcementsAction => paid.Add(action.UserId) ? int.MaxValue : 0,
        ReinforcementsAction => Card.REINFORCEMENTS_COUNT[^1],
        MilitiaSupportAction => Card.MILITIA_SUPPORT_TROOP_COUNT[^1],
        MedicAction => Card.MEDIC_TROOP_COUNT[^1],
        SkeletonArmyAction => Card.SKELETON_ARMY_TROOP_COUNT[^1],
        ParatroopersAction => Card.PARATROOPERS_COUNT[^1],
        _ => 0,
    };

    /// <summary>
    /// Troops still waiting to be placed count as well, so placing them is no gain. Negative
    /// reinforcements count as zero.
    /// </summary>
    private int Count() =>
        game.Map.Nations.Sum(nation => nation.TotalDefensiveTroops)
        + game.Players.Sum(player => Math.Max(0, player.Reinforcements) + player.MilitiaReinforcements);
}
