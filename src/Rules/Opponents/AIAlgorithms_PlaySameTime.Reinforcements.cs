/*
 * Looks for the one territory that should get troops next, by falling through a list of needs. A
 * threatened command centre comes first, then an owned continent in danger, then the continent
 * most worth conquering. If none of these gives a plan, the troops go to a frontier territory or
 * to the strongest one. Every step works with the actions planned so far or with the current map,
 * and nothing is placed here: the caller gets only an id and a number.
 */
namespace EmberAndOath.Rules;

/// <summary>Where a computer player places its reinforcements.</summary>
public static partial class AIAlgorithms_PlaySameTime
{
    /// <summary>The territory that needs troops most, and how many. That may be more than there are.</summary>
    public static PlanReinforcementsResult? PlanReinforcements(Game game, long userId, List<PlayerAction> turnActions)
    {
        var player = game.RequirePlayer(userId);
        int left = PlayerUtils.GetReinforcements(game, turnActions, userId);

        // The player may have lost its command centre, and troops can only help while it still
        // owns it.
        if (player.CommandCenter is { } commandCenter && commandCenter.Owner == player)
        {
            // The threat ignores the troops already there: enemy neighbours with 4 and 3 troops
            // give 3 + 2 = 5, even if the centre holds 10.
            int threat = CalculateTroopsNeededToDefend(game, commandCenter, turnActions);
            if (threat > 0)
                return new PlanReinforcementsResult(commandCenter.NationId, Math.Min(threat, left));
        }

        var owned = game.Map.GetContinentsOwnedByPlayer(player);
        if (GetContinentInMostDangerousSituation(game, player, owned, turnActions) is { } endangered)
            return PlanDefence(game, player, endangered, left, turnActions);

        // Each later step is evaluated only if those before it returned null, so their order is
        // the order of preference.
        return PlanConquest(game, player, turnActions)
            ?? PlanAnywhere("nationChosen", FindFrontier(game, player), left)
            ?? PlanAnywhere("isolated nationChosen", FindStrongest(FindStrongest(owned)?.Nations ?? []), left)
            ?? PlanAnywhere("just dropping troops in", FindStrongest(game.Map.GetNations(player.NationsOwnedIds)), left);
    }

    private static PlanReinforcementsResult? PlanDefence(
        Game game, Player player, Continent continent, int left, List<PlayerAction> turnActions)
    {
        Trace($"PlanReinforcements:GetContinentInMostDangerousSituation = {continent.ContinentId}");
        Nation? choice = null;
        int greatestThreat = 0;
        foreach (var nation in continent.Nations)
        {
            // Has to match the test in GetContinentInMostDangerousSituation. That way, a continent
            // reported there has at least one territory to choose here.
            if (nation.Owner != player || !nation.HasIntercontinentalConnection())
                continue;
            int threat = CalculateTroopsNeededToDefend(game, nation, turnActions);
            if (threat > greatestThreat)
                (choice, greatestThreat) = (nation, threat);
        }

        // The chosen territory gets all remaining troops, not just as many as the threat.
        return PlanAnywhere("nationToDefend", choice, left);
    }

    // Chooses the own territory with the most enemy troops around it on its continent. Enemy troops on other continents decide
    // between equals; mostRemote isn't reset when mostLocal grows.
    private static PlanReinforcementsResult? PlanConquest(Game game, Player player, List<PlayerAction> turnActions)
    {
        if (GetBestContinentToConquer(game, player, turnActions, IsEasyBot(game)) is not { } continent)
            return null;

        PlanReinforcementsResult? plan = null;
        int mostLocal = 0, mostRemote = 0;
        foreach (var nation in continent.Nations)
        {
            if (nation.Owner != player)
                continue;
            int needed = CalculateTroopsNeededToAttack(game, player, nation, turnActions);
            // This territory can already attack everything around it that it has to.
            if (needed <= nation.Troops)
                continue;

            (int local, int remote) = CountEnemies(nation, player.TeamId);
            // Since mostLocal starts at 0, a territory with enemies only on other continents can
            // be chosen, but no longer once one with local enemies was seen.
            if (local > mostLocal)
                mostLocal = local;
            else if (local == mostLocal && remote > mostRemote)
                mostRemote = remote;
            else
                continue;
            // Not limited to the troops left, and the territory's own troops aren't subtracted.
            // Enemy neighbours with 2 and 1 troops that nobody else can take give 3 * 2 + 3 * 1 =
            // 9.
            plan = new PlanReinforcementsResult(nation.NationId, needed);
        }

        if (plan != null)
            Trace($"PlanReinforcements:nationChosenFromBestContinent = {plan.nationId}");
        return plan;
    }

    private static (int Local, int Remote) CountEnemies(Nation nation, int teamId)
    {
        int local = 0, remote = 0;
        foreach (var neighbour in nation.ConnectingNations)
        {
            if (neighbour.Owner?.TeamId == teamId)
                continue;
            // An empty territory counts as one, so that it still attracts troops. Planned attacks
            // make no difference here.
            int troops = Math.Max(1, neighbour.Troops);
            if (neighbour.Continent == nation.Continent)
                local += troops;
            else
                remote += troops;
        }

        return (local, remote);
    }

    /// <summary>
    /// In the tutorial, even the lowest difficulties choose continents by the objective instead of
    /// leaving the best ones to the human.
    /// </summary>
    private static bool IsEasyBot(Game game) =>
        (AIDifficulty)game.gameSettings.difficulty is AIDifficulty.VERY_EASY or AIDifficulty.EASY
        && Data.Instance.gameContext != GameContext.TUTORIAL;

    private static Nation? FindFrontier(Game game, Player player)
    {
        // FindLast returns 0 when nothing matches, so this relies on 0 not being the id of a
        // territory.
        int id = player.NationsOwnedIds.FindLast(id => game.Map.GetNationWithId(id).HasEnemyConnection());
        return id == 0 ? null : game.Map.GetNationWithId(id);
    }

    private static Continent? FindStrongest(List<Continent> continents) =>
        continents.MaxBy(continent => continent.GetTroopCount());

    /// <summary>
    /// MaxBy returns null for an empty list. Null also results when the strongest has no troops,
    /// and PlanReinforcements then tries its next step.
    /// </summary>
    private static Nation? FindStrongest(List<Nation> nations) =>
        nations.MaxBy(nation => nation.Troops) is { Troops: > 0 } strongest ? strongest : null;

    /// <summary>
    /// Passes a missing territory on as null, which keeps the chain in PlanReinforcements going.
    /// </summary>
    private static PlanReinforcementsResult? PlanAnywhere(string decision, Nation? nation, int troops)
    {
        if (nation == null)
            return null;
        Trace($"PlanReinforcements:{decision} = {nation.NationId} with {troops}");
        return new PlanReinforcementsResult(nation.NationId, troops);
    }
}

/// <summary>An own territory and the troops that it wants.</summary>
public sealed record PlanReinforcementsResult(int nationId, int troops);
