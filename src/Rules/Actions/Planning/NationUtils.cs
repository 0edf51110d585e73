namespace EmberAndOath.Rules;

/// <summary>What a territory will be like after the moves already planned. Asking changes nothing.</summary>
public static class NationUtils
{
    public static int GetTroopsAfterActions(Game game, List<PlayerAction> actions, int nationId) =>
        GetReinforcedTroopsAfterActions(game, actions, nationId) - actions.Sum(action => action switch
        {
            AttackOrTransferAction move when move.fromNationId == nationId => move.troops,
            AirTransportAction transport when transport.fromNationId == nationId => transport.troops,
            KamikazeAction kamikaze when kamikaze.fromNationId == nationId => Card.KAMIKAZE_SACRIFICE,
            _ => 0,
        });

    /// <summary>Counts new troops, but not those that move from one territory to another.</summary>
    public static int GetReinforcedTroopsAfterActions(Game game, List<PlayerAction>? actions, int nationId)
    {
        Nation nation = game.Map.GetNationWithId(nationId);
        return nation.Troops + (actions ?? []).Sum(action => action switch
        {
            PlaceTroopAction placement when placement.targetNationId == nationId => placement.troops,
            ReinforcementsAction card when card.targetNationId == nationId =>
                ReinforcementsAction.GetReinforcements(card.GetCard(game)!),
            MedicAction medic when medic.targetNationId == nationId =>
                MedicAction.GetRevivedTroops(medic.GetActionOrigin(game)!, nation, medic.GetCard(game)!),
            _ => 0,
        });
    }

    /// <summary>The troops that the map shows while a player plans.</summary>
    public static int GetVisualTroopsAfterActions(Game game, List<PlayerAction>? actions, int nationId) =>
        GetReinforcedTroopsAfterActions(game, actions, nationId);

    public static int GetMilitiaTroopsAfterActions(Game game, List<PlayerAction>? actions, int nationId) =>
        game.Map.GetNationWithId(nationId).MilitiaTroops
        + (actions ?? []).OfType<PlaceMilitiaTroopAction>()
            .Where(placement => placement.targetNationId == nationId)
            .Sum(placement => placement.troops);

    /// <summary>The neighbours held by enemies and not yet the target of a planned attack. Neutral ones don't count.</summary>
    public static int GetNeighboringEnemyTerritoriesAfterActions(Game game, List<PlayerAction> actions, int nationId)
    {
        Nation nation = game.Map.GetNationWithId(nationId);
        int teamId = nation.Owner!.TeamId;
        return nation.ConnectingNations.Count(neighbour =>
            neighbour.Owner is { } owner && owner.TeamId != teamId
            && !actions.OfType<AttackOrTransferAction>().Any(attack => attack.toNationId == neighbour.NationId));
    }
}
