using EmberAndOath.Rules;

namespace EmberAndOath.Maps;

/// <summary>Sets a map's bonuses, which are higher for continents that are hard to hold, and its secret missions, which are equally hard.</summary>
public sealed class Fairness(MapData map, Recipe recipe)
{
    private const double FOR_ANY = 0.5;
    private const double FOR_EACH_TERRITORY = 0.25;
    private const double FOR_EACH_WAY_IN = 0.4;

    /// <summary>The share of all territories that a mission asks for, and how far it may be from it.</summary>
    private const double MISSION = 0.4;
    private const double MORE_OR_LESS = 0.05;

    public void Settle()
    {
        foreach (RegionData region in map.regions)
            region.bonus = Math.Max(1, (int)Math.Round(Effort(region), MidpointRounding.AwayFromZero));
        if (recipe.IsLesson)
            map.objectives = [new ObjectiveData { id = 1, conquestTargets = [.. map.regions.Select(region => Ask(region))] }];
        else if (recipe.Objectives > 0)
        {
            map.objectives = [.. Missions().Select((targets, i) => new ObjectiveData { id = i + 1, conquestTargets = targets })];

            // Twice, because a mission's chance depends on what the others are after.
            map.objectives = Choose(new Trial(map), recipe.Objectives * 3 / 2);
            map.objectives = Choose(new Trial(map), recipe.Objectives);
        }
    }

    // Ways into the continent count more than territories, because they must be defended in every round.
    private double Effort(RegionData region) =>
        FOR_ANY
        + FOR_EACH_TERRITORY * region.territoryIds.Count
        + FOR_EACH_WAY_IN * region.territoryIds.Sum(id => map.GetTerritoryData(id)!.connectionIds.Except(region.territoryIds).Count());

    /// <summary>Chooses missions that win about equally often. Prefers short ones, and asks for all continents about equally often.</summary>
    private List<ObjectiveData> Choose(Trial trial, int count)
    {
        double[] chances = [.. map.objectives.Select(trial.ChanceOf).Order()];
        double middling = chances[chances.Length / 2];
        double Unfairness(ObjectiveData mission) => Math.Abs(Math.Log(Math.Max(0.001, trial.ChanceOf(mission)) / middling));
        List<ObjectiveData> pool = [.. map.objectives.OrderBy(Unfairness).Take(count * 5 / 4)];

        Dictionary<int, int> asked = map.regions.ToDictionary(region => region.id, _ => 0);
        List<ObjectiveData> chosen = [];
        while (chosen.Count < count && pool.Count > 0)
        {
            ObjectiveData best = pool.MinBy(mission => mission.conquestTargets.Average(target => asked[target.regionId])
                + 0.3 * mission.conquestTargets.Count
                + 0.3 * mission.conquestTargets.Count(target => target.territoryCount > 0)
                + 2 * Unfairness(mission))!;
            pool.Remove(best);
            foreach (ConquestTargetData target in best.conquestTargets)
                asked[target.regionId]++;
            chosen.Add(new ObjectiveData { id = chosen.Count + 1, conquestTargets = best.conquestTargets });
        }
        return chosen;
    }

    /// <summary>Up to three whole continents, or one or two and some territories of another.</summary>
    private IEnumerable<List<ConquestTargetData>> Missions()
    {
        int all = map.territories.Count, goal = (int)Math.Round(MISSION * all);
        for (int choice = 1; choice < 1 << map.regions.Count; choice++)
        {
            RegionData[] whole = [.. map.regions.Where((_, i) => (choice >> i & 1) == 1)];
            int missing = goal - whole.Sum(region => region.territoryIds.Count);
            if (whole.Length <= 3 && Math.Abs(missing) <= MORE_OR_LESS * all)
                yield return [.. whole.Select(region => Ask(region))];
            else if (whole.Length <= 2 && missing >= 3)
                foreach (RegionData other in map.regions.Except(whole).Where(other => missing <= other.territoryIds.Count * 2 / 3))
                    yield return [.. whole.Select(region => Ask(region)), Ask(other, missing)];
        }
    }

    private static ConquestTargetData Ask(RegionData region, int territories = 0) => new() { regionId = region.id, territoryCount = territories };
}
