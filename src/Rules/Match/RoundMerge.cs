namespace EmberAndOath.Rules;

/// <summary>Merges the actions that the players have planned, by user id, into the list that every client plays.</summary>
public static class RoundMerge
{
    public static bool AllPlayersEndedTurn(Game game, IReadOnlyDictionary<long, List<PlayerAction>> planned) =>
        game.GetPlayersAlive().TrueForAll(player =>
            planned.TryGetValue(player.UserId, out var actions)
            && actions.Exists(action => action.Type == PlayerActionType.END_TURN_ACTION));

    /// <summary>
    /// Adds the automatic actions and merges: phase by phase, in each phase the living players in round order, each
    /// player's actions by their order, and equal ones as they were planned.
    /// </summary>
    public static List<PlayerAction> Merge(Game game, IReadOnlyDictionary<long, List<PlayerAction>> planned)
    {
        var merged = new List<PlayerAction>();
        foreach (var player in game.GetPlayersInRoundOrder().Where(player => !player.Lost))
        {
            List<PlayerAction> actions = [.. planned.GetValueOrDefault(player.UserId, []).Where(action => MayPlan(player, action))];
            GenerateAutoActions(game, player, actions);
            merged.AddRange(actions.OrderBy(action => action.Type.GetOrder().order));
        }

        return [.. merged.OrderBy(action => action.Type.GetOrder().phase)];
    }

    public static void GenerateAutoActions(Game game, Player player, List<PlayerAction> actions)
    {
        GeneratePrepareReinforcementsActions(game, player, actions);
        GenerateArtilleryAttackActions(game, player, actions);
    }

    public static void GeneratePrepareReinforcementsActions(Game game, Player player, List<PlayerAction> actions)
    {
        if (game.RoundType == RoundType.ATTACK)
            actions.Add(new PrepareReinforcementsAction(player.UserId));
    }

    /// <summary>All artillery fires automatically: first the existing one, then the one that is planned in this round.</summary>
    public static void GenerateArtilleryAttackActions(Game game, Player player, List<PlayerAction> actions)
    {
        var loaded = player.NationsOwnedIds.Where(id => game.Map.GetNationWithId(id).ArtilleryAmmo > 0);
        var placed = actions.OfType<ArtilleryAction>().Select(action => action.targetNationId);
        foreach (int nationId in loaded.Concat(placed).ToList())
            actions.Add(new ArtilleryAttackAction(game, player.UserId, nationId));
    }

    // Refuses actions in another player's name, and the payment of income, which is only added automatically.
    private static bool MayPlan(Player player, PlayerAction action) =>
        action.UserId == player.UserId && action.Type != PlayerActionType.PREPARE_REINFORCEMENTS_ACTION;
}
