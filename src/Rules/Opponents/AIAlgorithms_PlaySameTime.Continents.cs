namespace EmberAndOath.Rules;

/// <summary>Which continents a computer player wants to conquer, and which of its own are in danger.</summary>
public static partial class AIAlgorithms_PlaySameTime
{
    /// <summary>With so many points, a continent is worth conquering even if the objective doesn't need it.</summary>
    private const float NEARLY_CONQUERED = 0.7f;

    /// <summary>How many of the human player's best continents an easy opponent doesn't try to conquer.</summary>
    private const int CONTINENTS_LEFT_TO_HUMAN = 2;

    /// <summary>The continents of which the player owns a part, the closest to completion first.</summary>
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
        else
            KeepThoseWorthIt(game, player, turnActions, candidates);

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

    /// <summary>In spite of the name, the last continent in the list that is in danger from another continent.</summary>
    public static Continent? GetContinentInMostDangerousSituation(
        Game game, Player player, List<Continent> continentsOwned, List<PlayerAction> turnActions) =>
        continentsOwned.FindLast(continent => continent.Nations.Exists(nation =>
            nation.Owner == player && nation.HasIntercontinentalConnection()
            && CalculateTroopsNeededToDefend(game, nation, turnActions) > 0));

    // The player's share of the territories that have an owner, multiplied by the share of the troops. Null when the player owns
    // nothing or everything.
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

    private static void KeepThoseWorthIt(Game game, Player player, List<PlayerAction> turnActions, List<ContinentToConquer> candidates)
    {
        int objectiveId = PlayerUtils.GetObjectiveId(game, turnActions, player.UserId);
        if (objectiveId == 0)
            return;

        Objective objective = game.Map.GetObjectiveWithId(objectiveId);
        candidates.RemoveAll(candidate => !IsWorthIt(candidate, objective, player));
    }

    // The first target to which one of the two conditions applies decides.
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
