namespace EmberAndOath.Rules;

/// <summary>Which territories a computer player attacks, from where, and with how many troops.</summary>
public static partial class AIAlgorithms_PlaySameTime
{
    /// <summary>To attack, a territory needs at least the troops of the enemies around it multiplied by this.</summary>
    public const float SAFE_OWN_ENEMY_TROOPS_RATIO = 1.25f;

    private const float SAME_CONTINENT_BONUS = 1.5f;
    private const int TRACED_POSSIBILITIES = 3;

    /// <summary>In a match without a limit, computer players take no risks up to this attack round.</summary>
    private const int PATIENT_ROUNDS = 30;

    /// <summary>Plans one attack. The more attacks are planned already, the stronger the attacking territory must be.</summary>
    public static PlanAttackResult? PlanAttack(Game game, long userId, List<PlayerAction> turnActions)
    {
        var player = game.RequirePlayer(userId);
        var possibilities = FindOffensivePossibilities(game, player, turnActions);
        if (FindFreeGrab(possibilities, turnActions) is { } grab)
            return grab;

        int attacksMade = turnActions.Count(action =>
            action is AttackOrTransferAction attack && attack.GetToNation(game).Owner != player);
        float ratio = SAFE_OWN_ENEMY_TROOPS_RATIO * MathF.Sqrt(Math.Max(1, attacksMade)) * GetCaution(game);
        Trace($"PlanAttack:attacksMade = {attacksMade}");

        possibilities = [.. possibilities.OrderByDescending(possibility => possibility.offensiveCapacity)];
        Trace($"PlanAttack:possibleNationsToUseToAttack:");
        foreach (var (nation, offensiveCapacity) in possibilities.Take(TRACED_POSSIBILITIES))
            Trace($"***** nation = {nation.NationId} offensiveCapacity = {offensiveCapacity}");

        foreach (var (nation, offensiveCapacity) in possibilities)
        {
            Trace($"PlanAttack:attackRatio = {ratio}");
            if (offensiveCapacity < ratio)
                return null;
            if (PlanAttackFrom(game, player, nation, turnActions) is not { } plan)
                continue;
            Trace($"Approved NationOffensivePossibility {nation.NationId} {offensiveCapacity} {ratio}");
            return plan;
        }

        return null;
    }

    /// <summary>How strong an own territory is against the enemies around it.</summary>
    public static float CalculateOffensiveCapacity(Game game, List<PlayerAction> turnActions, Nation nation)
    {
        int spare = NationUtils.GetTroopsAfterActions(game, turnActions, nation.NationId) - 1;
        if (spare < 1)
            return 0;

        int movable = 0;
        foreach (var neighbour in nation.ConnectingNations)
            if (neighbour.Troops > 1 && neighbour.OwnerId != 0 && IsControlledByEnemy(turnActions, neighbour, nation.Owner!.TeamId))
                movable += neighbour.Troops - 1;
        return movable > 0 ? (float)spare / movable : spare;
    }

    /// <summary>The attackers that make a victory likely. Against more than three defenders, the number is partly random.</summary>
    public static int GetOptimalTroopsToAttack(Nation from, Nation to) => to.Troops switch
    {
        1 => 3,
        <= 3 => (int)(to.Troops * 2.5f),
        _ => (int)(to.Troops * float.Lerp(1.5f, 2, RulesHost.Random.NextFloat())),
    };

    public static bool ContainsAttackOrTransferActionTo(List<PlayerAction> turnActions, Nation? to)
    {
        foreach (var action in turnActions)
            if (action is AttackOrTransferAction attack && attack.toNationId == to?.NationId)
                return true;
        return false;
    }

    private static List<NationOffensivePossibility> FindOffensivePossibilities(Game game, Player player, List<PlayerAction> turnActions)
    {
        var possibilities = new List<NationOffensivePossibility>();
        foreach (var nation in game.Map.GetNations(player.NationsOwnedIds).Where(player.CanUseNationToAttack))
        {
            float capacity = CalculateOffensiveCapacity(game, turnActions, nation);
            if (capacity > 0)
                possibilities.Add(new NationOffensivePossibility(nation, capacity));
        }

        return possibilities;
    }

    private static PlanAttackResult? FindFreeGrab(List<NationOffensivePossibility> possibilities, List<PlayerAction> turnActions)
    {
        foreach (var possibility in possibilities)
            foreach (var neighbour in possibility.nation.ConnectingNations)
                if (neighbour.Troops == 0 && !ContainsAttackOrTransferActionTo(turnActions, neighbour))
                    return new PlanAttackResult(possibility.nation.NationId, neighbour.NationId, 1);
        return null;
    }

    private static PlanAttackResult? PlanAttackFrom(Game game, Player player, Nation from, List<PlayerAction> turnActions)
    {
        if (FindTarget(game, player, from, turnActions) is not { } target)
            return null;

        // With less caution, the player attacks with fewer troops than needed.
        int needed = Math.Max(1, GetOptimalTroopsToAttack(from, target));
        int available = NationUtils.GetTroopsAfterActions(game, turnActions, from.NationId);
        if (available <= needed * GetCaution(game))
            return null;

        bool lastThreat = !from.ConnectingNations.Exists(neighbour =>
            neighbour != target && IsControlledByEnemy(turnActions, neighbour, player.TeamId));
        return new PlanAttackResult(from.NationId, target.NationId, lastThreat ? available - 1 : Math.Min(needed, available - 1));
    }

    // The weakest neighbour, where those on the same continent are preferred. A lost command centre comes before all others.
    private static Nation? FindTarget(Game game, Player player, Nation from, List<PlayerAction> turnActions)
    {
        Nation? target = null;
        float best = 0;
        foreach (var neighbour in from.ConnectingNations)
        {
            if (!PlayerUtils.CanAttackNationFromGround(game, turnActions, player.UserId, neighbour))
                continue;
            if (neighbour.NationId == player.CommandCenterNationId)
                return neighbour;
            if (ContainsAttackOrTransferActionTo(turnActions, neighbour))
                continue;

            float score = Math.Max(1, from.Troops - neighbour.Troops) * (neighbour.Continent == from.Continent ? SAME_CONTINENT_BONUS : 1);
            if (score > best)
                (target, best) = (neighbour, score);
        }

        return target;
    }

    // Players whose armies grow equally would never attack each other. So once a match should be over, their caution decreases
    // from round to round.
    private static float GetCaution(Game game)
    {
        float patientRounds = game.gameSettings.maxAttackRounds > 0 ? game.gameSettings.maxAttackRounds : PATIENT_ROUNDS;
        return Math.Min(1, patientRounds / game.AttackRoundNumber);
    }

    private readonly record struct NationOffensivePossibility(Nation nation, float offensiveCapacity);
}

/// <summary>Troops for an attack from one own territory.</summary>
public sealed record PlanAttackResult(int nationFromId, int nationToId, int troops);
