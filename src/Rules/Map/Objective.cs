using Newtonsoft.Json;

namespace EmberAndOath.Rules;

/// <summary>A secret mission: continents, or parts of them, to conquer.</summary>
public sealed class Objective
{
    [JsonProperty("id")] public int Id;
    [JsonProperty("conquestTargets")] public List<ConquestTarget> ConquestTargets = [];

    public Objective()
    {
    }

    public Objective(ObjectiveData objective)
    {
        Id = objective.id;
        ConquestTargets = objective.conquestTargets.ConvertAll(
            target => new ConquestTarget { ContinentId = target.regionId, TerritoryCount = target.territoryCount });
    }

    /// <summary>Draws different objectives that none of the players has.</summary>
    public static List<int> GetRandomObjectives(int count, List<Player> players, Map map)
    {
        var pool = map.Objectives.ConvertAll(objective => objective.Id);
        foreach (var player in players)
            pool.Remove(player.ObjectiveId);

        if (pool.Count < count)
            throw new InvalidOperationException($"{count} objectives wanted, but the map {map.Id} has only {pool.Count} left");

        var drawn = new List<int>();
        for (int i = 0; i < count; i++)
        {
            int index = RulesHost.Random.Next(pool.Count);
            drawn.Add(pool[index]);
            pool.RemoveAt(index);
        }

        return drawn;
    }

    public sealed class ConquestTarget
    {
        [JsonProperty("continentId")] public int ContinentId;

        /// <summary>How many territories of the continent are needed; 0 means all of them.</summary>
        [JsonProperty("territoryCount")] public int TerritoryCount;
    }
}
