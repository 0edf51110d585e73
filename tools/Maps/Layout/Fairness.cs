using EmberAndOath.Rules;

namespace EmberAndOath.Maps;

/// <summary>Weighs continents by what it takes to hold them, and finds secret missions of equal weight.</summary>
public sealed class Fairness(Recipe recipe, Neighbours neighbours)
{
    private const double FOR_EACH_TERRITORY = 0.4;
    private const double FOR_EACH_GATE = 0.2;
    private const double FOR_EACH_WAY_IN = 0.15;

    /// <summary>How much of the map a mission asks for, and how far it may be from that, as shares of all territories.</summary>
    private const double MISSION = 0.42;
    private const double EQUAL_ENOUGH = 0.03;

    // A mission is fulfilled in one moment, so ways in matter less than for a bonus that comes every round.
    private const double MISSION_WAY_IN = 0.1;

    private readonly record struct Mission(Continent[] Whole, Continent? Partly, int Count, double Effort)
    {
        public IEnumerable<Continent> Continents => Partly == null ? Whole : Whole.Append(Partly);
    }

    /// <summary>Every territory must be taken, but only the gates must be defended, and each against every way in.</summary>
    public int Bonus(Continent continent) =>
        Math.Max(1, (int)Math.Round(Effort(continent), MidpointRounding.AwayFromZero));

    /// <summary>The best missions of equal weight: short ones, and every continent about equally often.</summary>
    public List<ObjectiveData> Objectives()
    {
        if (recipe.IsLesson)
            return [ToObjective(1, new Mission(recipe.Continents, null, 0, 0))];

        int territories = recipe.Territories.Count();
        double goal = MISSION * territories;
        List<Mission> pool = [.. Missions(goal).Where(mission => Math.Abs(mission.Effort - goal) <= EQUAL_ENOUGH * territories)];
        Dictionary<Continent, int> asked = recipe.Continents.ToDictionary(continent => continent, _ => 0);
        List<ObjectiveData> objectives = [];
        while (objectives.Count < recipe.Objectives && pool.Count > 0)
        {
            Mission best = pool.MinBy(mission => mission.Continents.Average(continent => asked[continent])
                + 0.5 * mission.Continents.Count() + (mission.Partly == null ? 0 : 0.7) + Math.Abs(mission.Effort - goal) / goal);

            // Whoever reads "all of Asia and three of Africa" must not meet "all of Asia and four of Africa" next time.
            pool.RemoveAll(mission => mission.Continents.ToHashSet().SetEquals(best.Continents));
            foreach (Continent continent in best.Continents)
                asked[continent]++;
            objectives.Add(ToObjective(objectives.Count + 1, best));
        }
        return objectives;
    }

    private IEnumerable<Mission> Missions(double goal)
    {
        for (int choice = 1; choice < 1 << recipe.Continents.Length; choice++)
        {
            Continent[] whole = [.. recipe.Continents.Where((_, i) => (choice >> i & 1) == 1)];
            if (whole.Length > 3)
                continue;
            double effort = whole.Sum(continent => continent.Territories.Length) + MISSION_WAY_IN * WaysIn(whole).Sum();
            yield return new(whole, null, 0, effort);

            int missing = (int)Math.Round(goal - effort);
            foreach (Continent other in recipe.Continents.Except(whole))
                if (whole.Length < 3 && missing >= 3 && missing <= other.Territories.Length * 2 / 3)
                    yield return new(whole, other, missing, effort + missing);
        }
    }

    private double Effort(Continent continent)
    {
        int[] waysIn = WaysIn([continent]);
        return FOR_EACH_TERRITORY * continent.Territories.Length + FOR_EACH_GATE * waysIn.Count(ways => ways > 0) + FOR_EACH_WAY_IN * waysIn.Sum();
    }

    /// <summary>For each territory, from how many places outside these continents it can be attacked.</summary>
    private int[] WaysIn(Continent[] continents)
    {
        HashSet<int> held = [.. continents.SelectMany(continent => continent.Territories).Select(recipe.IdOf)];
        return [.. held.Select(territory => neighbours.Of(territory).Count(neighbour => !held.Contains(neighbour)))];
    }

    private ObjectiveData ToObjective(int id, Mission mission)
    {
        List<ConquestTargetData> targets = [.. mission.Whole.Select(continent => new ConquestTargetData { regionId = recipe.IdOf(continent) })];
        if (mission.Partly != null)
            targets.Add(new ConquestTargetData { regionId = recipe.IdOf(mission.Partly), territoryCount = mission.Count });
        return new ObjectiveData { id = id, conquestTargets = targets };
    }
}
