/*
 * Gives the local player a crowded plan for samples to show. Crowd picks a hub among his
 * territories, strengthens it, sends the attacks from it and then adds orders from his other
 * territories until the limit is reached. The local functions share the set of taken territories,
 * and the match's own list of actions tells how many orders are planned.
 */
namespace EmberAndOath.Client;

/// <summary>A plan with many orders, several of them from one territory.</summary>
internal static class SamplePlan
{
    private const int SENT_FROM_HUB = 4;

    /// <param name="orders">Attacks and moves together; the last one is a move.</param>
    /// <returns>The territory from which <paramref name="attacksFromHub"/> attacks go out.</returns>
    public static Nation Crowd(GameViewController match, int attacksFromHub = 3, int orders = 6)
    {
        Game game = match.Game;
        Player player = game.GetLocalPlayer()!;
        player.MaxAttackOrMoveCount = orders;
        List<Nation> own = game.Map.GetNations(player.NationsOwnedIds);
        // The number of hostile neighbours counts first: 4 of them with 3 troops give 403, more
        // than 3 with 50 troops, which give 350. The player must own at least one territory.
        Nation hub = own.MaxBy(nation => EnemiesAround(nation).Count() * 100 + nation.Troops)!;
        hub.Troops += attacksFromHub * SENT_FROM_HUB;
        int reinforcements = PlayerUtils.GetReinforcements(game, match.GetTurnActionsForLocalPlayer(), player.UserId);
        // At least one troop is placed, even when the player has no reinforcements left.
        match.PlayAction(new PlaceTroopAction(player.UserId, hub.NationId, Math.Max(1, reinforcements)));

        var taken = new HashSet<Nation> { hub };
        // The amounts differ because the set grows with each order: it holds only the hub at
        // first, so 5 troops go out, then 6, then 7.
        foreach (Nation target in EnemiesAround(hub).Take(attacksFromHub).ToList())
            Order(hub, target, SENT_FROM_HUB + taken.Count);

        // The strongest come first. A territory with one troop is left out, because an order sends
        // all but one.
        foreach (Nation from in own.Where(nation => nation.Troops > 1 && !taken.Contains(nation)).OrderByDescending(nation => nation.Troops))
        {
            // With 6 orders, the one given when 5 are planned goes to a territory of the player.
            // If no such neighbour is free, the next territory is tried.
            bool isLast = PlannedMoves() == orders - 1;
            IEnumerable<Nation> targets = isLast ? from.ConnectingNations.Where(to => to.Owner == player) : EnemiesAround(from);
            if (PlannedMoves() < orders && targets.FirstOrDefault(to => !taken.Contains(to)) is { } target)
                Order(from, target, from.Troops - 1);
        }

        return hub;

        IEnumerable<Nation> EnemiesAround(Nation nation) => nation.ConnectingNations.Where(to => !Player.SameTeam(to.Owner, player));

        int PlannedMoves() => match.GetTurnActionsForLocalPlayer().Count(action => action is AttackOrTransferAction);

        void Order(Nation from, Nation to, int troops)
        {
            taken.UnionWith([from, to]);
            match.PlayAction(new AttackOrTransferAction(game, player.UserId, from.NationId, to.NationId, troops));
        }
    }
}
