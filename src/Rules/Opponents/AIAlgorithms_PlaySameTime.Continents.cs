namespace EmberAndOath.Rules;

/// <summary>Which continents a computer player aims for, and which of its own it worries about.</summary>
public static partial class AIAlgorithms_PlaySameTime
{
    /// <summary>A continent so close to completion is worth a detour from the objective.</summary>
    private const float NEARLY_CONQUERED = 0.7f;

    /// <summary>An easy opponent leaves so many of a human's best continents alone.</summary>
    private const int CONTINENTS_LEFT_TO_HUMAN = 2;

    /// <summary>The continents that the player has a foothold on, the closest to completion first.</summary>
    public static List<ContinentToConquer> GetContinentsToConquer(Player player)
    {
        var continents = new List<ContinentToConquer>();
        foreach (var continent in player.game.Map.Continents)
            if (GetPoints(continent, player) is { } points)
                continents.Add(new ContinentToConquer(continent, points));
        return [.. continents.OrderByDescending(candidate => candidate.points)];
    }

    public static Continent? GetBestContinentToConquer(Game game, Player player, List<PlayerAction> turnActions, bool easyBot)
    {
        var all = GetContinentsToConquer(player);
        var candidates = all.ToList();
        if (easyBot)
            LeaveBestToHuman(game, candidates);
        else if (PlayerUtils.GetObjectiveId(game, turnActions, player.UserId) is not 0 and var objectiveId)
            candidates.RemoveAll(candidate => !IsWorthIt(candidate, game.Map.GetObjectiveWithId(objectiveId), player));

        if (candidates.Count > 0)
        {
            Trace($"PlanReinforcements:bestContinentToConquer = {candidates[0].continent.ContinentId}");
            return candidates[0].continent;
        }

        var owned = game.Map.GetContinentsOwnedByPlayer(player);
        var fallback = owned.Count > 0 ? owned[RulesHost.Random.Next(owned.Count)] : all.FirstOrDefault().continent;
        Trace($"PlanReinforcements:don't have a best continent to conquer "
            + $"so going to throw all my troops on a randomly selected continent = {fallback?.ContinentId}");
        return fallback;
    }

    /// <summary>The last one that is in danger from another continent, not the one in the greatest danger.</summary>
    public static Continent? GetContinentInMostDangerousSituation(
        Game game, Player player, List<Continent> continentsOwned, List<PlayerAction> turnActions) =>
        continentsOwned.FindLast(continent => continent.Nations.Exists(nation =>
            nation.Owner == player && nation.HasIntercontinentalConnection()
            && CalculateTroopsNeededToDefend(game, nation, turnActions) > 0));

    // The share of its held territories, weighed with the share of its troops. None without a foothold or when complete.
    private static float? GetPoints(Continent continent, Player player)
    {
        int own = 0, held = 0, ownTroops = 0, troops = 0;
        foreach (var nation in continent.Nations)
        {
            troops += nation.Troops;
            held += nation.OwnerId != 0 ? 1 : 0;
            if (nation.OwnerId != player.UserId)
                continue;
            own++;
            ownTroops += nation.Troops;
        }

        return own == 0 || own == continent.Nations.Count ? null : (float)own / held * ((float)ownTroops / troops);
    }

    private static void LeaveBestToHuman(Game game, List<ContinentToConquer> candidates)
    {
        if (game.Players.Find(player => !player.isAiControlled) is not { } human)
            return;

        foreach (var taken in GetContinentsToConquer(human).Take(CONTINENTS_LEFT_TO_HUMAN))
            candidates.RemoveAll(candidate => candidate.continent == taken.continent);
    }

    // The first target that says anything about the continent decides.
    private static bool IsWorthIt(ContinentToConquer candidate, Objective objective, Player player)
    {
        foreach (var target in objective.ConquestTargets)
        {
            if (target.ContinentId == candidate.continent.ContinentId)
                return target.TerritoryCount < 1 || candidate.continent.NationsOwnedByPlayer(player) < target.TerritoryCount;
            if (candidate.points >= NEARLY_CONQUERED)
                return true;
        }

        return false;
    }
}
