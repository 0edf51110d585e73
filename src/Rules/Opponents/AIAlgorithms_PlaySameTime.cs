namespace EmberAndOath.Rules;

/// <summary>
/// How a computer player judges the map: what threatens a territory, how many troops an attack from it needs, and which
/// continents are worth conquering. Territories that the player already plans to attack count as its own. None of this changes
/// the match.
/// </summary>
public static partial class AIAlgorithms_PlaySameTime
{
    /// <summary>Writes every decision to the log.</summary>
    public static bool DEBUG_PRINT;

    /// <summary>Attackers that a computer player wants for each defender.</summary>
    private const int TROOPS_PER_DEFENDER = 3;

    /// <summary>Whether the territory is an enemy's or neutral, and no attack on it is planned.</summary>
    public static bool IsControlledByEnemy(Game game, List<PlayerAction> actions, int nationId, int teamId) =>
        IsControlledByEnemy(actions, game.Map.GetNationWithId(nationId), teamId);

    /// <summary>The enemy troops that can attack the territory. Its own troops aren't subtracted.</summary>
    public static int CalculateTroopsNeededToDefend(Game game, Nation? nation, List<PlayerAction> turnActions)
    {
        if (nation?.Owner is not { } owner)
            return 0;

        int threat = 0;
        foreach (var neighbour in nation.ConnectingNations)
            if (neighbour.OwnerId != 0 && IsControlledByEnemy(turnActions, neighbour, owner.TeamId))
                threat += neighbour.Troops - 1;
        return Math.Max(0, threat);
    }

    /// <summary>
    /// The troops needed to attack all enemy and neutral territories around this one, except for those that other territories of the team
    /// can attack. Neutral ones count even if an attack on them is planned.
    /// </summary>
    public static int CalculateTroopsNeededToAttack(Game game, Player player, Nation nation, List<PlayerAction> turnActions)
    {
        int needed = 0;
        foreach (var target in nation.ConnectingNations)
        {
            if (!IsControlledByEnemy(turnActions, target, player.TeamId) && target.OwnerId != 0)
                continue;

            int force = target.OwnerId != 0 ? TROOPS_PER_DEFENDER * target.Troops : 1;
            if (!CanOthersTake(target, nation, force, player.TeamId, turnActions))
                needed += force;
        }

        return needed;
    }

    private static bool IsControlledByEnemy(List<PlayerAction> actions, Nation nation, int teamId) =>
        nation.Owner?.TeamId != teamId && !ContainsAttackOrTransferActionTo(actions, nation);

    private static bool CanOthersTake(Nation target, Nation without, int force, int teamId, List<PlayerAction> turnActions)
    {
        foreach (var neighbour in target.ConnectingNations)
            if (neighbour != without && neighbour.Troops > force
                && neighbour.Owner is { } owner && owner.CanUseNationToAttack(neighbour)
                && !IsControlledByEnemy(turnActions, neighbour, teamId))
                return true;
        return false;
    }

    private static void Trace(TraceText text)
    {
        if (DEBUG_PRINT)
            RulesHost.LogInfo(text.ToString());
    }
}
