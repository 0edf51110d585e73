namespace EmberAndOath.Client;

/// <summary>
/// Finds out which of a player's orders are still possible, in the order in which they will be played: each one needs the energy, the
/// troops and the land that those before it leave. Luck and what others do can't be known, so they don't count. Nor does a planned alliance:
/// whoever plans an attack on an ally is warned, and may hope that the alliance fails.
/// </summary>
internal sealed class PlanCheck(Game game, long userId)
{
    private readonly List<PlayerAction> possible = [];

    /// <summary>The orders that had to become smaller.</summary>
    public List<PlayerAction> Reduced { get; } = [];

    /// <summary>Whether there will be energy for a card when it is played. A power plant only helps cards that are played after it.</summary>
    public static bool CanPay(Game game, List<PlayerAction> planned, long userId, CardType card)
    {
        int cost = card.GetEnergyCost();
        return cost == 0 || Math.Min(Count(planned), Count(planned.FindAll(IsPlayedBefore))) >= cost;

        int Count(List<PlayerAction> orders) => PlayerUtils.GetEnergy(game, orders, userId);

        bool IsPlayedBefore(PlayerAction order) => order.Type.GetOrder().order <= card.GetActionType().GetOrder().order;
    }

    public static bool IsGivenAway(List<PlayerAction> planned, int nationId) =>
        planned.OfType<GiftNationAction>().Any(gift => gift.targetNationId == nationId);

    public static bool IsBlockaded(Game game, List<PlayerAction> planned, int nationId) =>
        game.Map.GetNationWithId(nationId).BlockadeDuration > 0
        || planned.OfType<BlockadeAction>().Any(blockade => blockade.targetNationId == nationId);

    /// <summary>Reduces orders that have too many troops.</summary>
    /// <returns>The orders that have to go.</returns>
    public List<PlayerAction> Check(List<PlayerAction> plan)
    {
        foreach (PlayerAction order in plan.Where(order => order is not AttackOrTransferAction))
            Keep(order);

        // The newest moves go if there are too many. If troops are missing, those that were planned first stay at home.
        int moves = PlayerUtils.GetMaxAttackOrMoveCount(game, possible, userId) - PlayerUtils.GetAttackOrMoveCount(game, possible, userId);
        foreach (PlayerAction move in plan.Where(order => order is AttackOrTransferAction && IsPossible(order)).Take(moves).Reverse())
            Keep(move);
        return [.. plan.Except(possible)];
    }

    private void Keep(PlayerAction order)
    {
        int most = CountTroops(order);
        if (most <= 0 || !IsPossible(order))
            return;

        if (Reduce(order, most))
            Reduced.Add(order);
        possible.Add(order);
    }

    private bool IsPossible(PlayerAction order) =>
        (order is not CardAction card || PlayerUtils.GetEnergy(game, possible, userId) >= card.GetCard(game)!.Type.GetEnergyCost())
        && order switch
        {
            OwnTerritoryCardAction on => IsOwn(on.targetNationId),
            AirTransportAction flight => IsOwn(flight.fromNationId),
            KamikazeAction pilot => IsOwn(pilot.fromNationId) && !IsBlockaded(game, possible, pilot.fromNationId),
            AttackOrTransferAction move => IsOwn(move.fromNationId) && (IsTransfer(move) || !IsBlockaded(game, possible, move.fromNationId)),
            RocketAttackAction shot => PlayerUtils.HasAvailableRocket(game, possible, userId, shot.nationId) && shot.IsAttackedNationValid(game),
            KillTheGeneralAction shot => IsDefended(shot.GetTarget(game)),
            InsurgenceAction uprising => IsDefended(uprising.GetTarget(game)),
            _ => true,
        };

    private bool IsOwn(int nationId) => !IsGivenAway(possible, nationId);

    private bool IsTransfer(AttackOrTransferAction move) => Player.SameTeam(move.GetFromNation(game).Owner, move.GetToNation(game).Owner);

    // A territory without defenders becomes neutral.
    private bool IsDefended(Nation target) =>
        PlayerUtils.GetTroopsAfterActions(target.NationId, target.TotalDefensiveTroops, game, possible) > 0;

    private int CountTroops(PlayerAction order) => order switch
    {
        PlaceTroopAction => NewTroops.CountLeft(game, possible, userId),
        PlaceMilitiaTroopAction => PlayerUtils.GetMilitiaReinforcements(game, possible, userId),
        AirTransportAction flight => CountSpareTroops(flight.fromNationId),
        KamikazeAction pilot => CountSpareTroops(pilot.fromNationId),
        AttackOrTransferAction move => CountSpareTroops(move.fromNationId),
        _ => int.MaxValue,
    };

    // One troop always stays.
    private int CountSpareTroops(int nationId) => NationUtils.GetTroopsAfterActions(game, possible, nationId) - 1;

    private static bool Reduce(PlayerAction order, int most)
    {
        switch (order)
        {
            case PlacementAction placement when placement.troops > most:
                placement.troops = most;
                return true;
            case AirTransportAction flight when flight.troops > most:
                flight.troops = most;
                return true;
            case AttackOrTransferAction move when move.troops > most:
                move.troops = most;
                return true;
            default:
                return false;
        }
    }
}
