/*
 * Holds the nations, continents and objectives of a match and finds them by id. A map comes from a
 * MapData or from JSON, and Init must then link it before owners are asked for. Init goes down
 * through Continent.Init to Nation.Init, and both look nations up through game.Map, so the game
 * must already hold this map.
 */
using Newtonsoft.Json;

namespace EmberAndOath.Rules;

/// <summary>The live map of one match.</summary>
public sealed class Map
{
    [JsonProperty("id")] public string? Id;
    [JsonProperty("nations")] public List<Nation> Nations = [];
    [JsonProperty("continents")] public List<Continent> Continents = [];
    [JsonProperty("objectives")] public List<Objective> Objectives = [];

    public Map()
    {
    }

    public Map(MapData definition)
    {
        Id = definition.id;
        // These nations have only ids and connections: they are neutral, without troops, and not
        // linked until Init.
        Nations = definition.territories.ConvertAll(territory => new Nation(territory));
        TakeContinentsAndObjectives(definition);
    }

    /// <summary>
    /// Links the map for play. Nations keep the state that they were read with; continents and objectives always come
    /// from the definition.
    /// </summary>
    public void Init(MapData definition, Game game)
    {
        // Must come before the loop, which links the new continents. A nation is linked only
        // through a continent that lists its id.
        TakeContinentsAndObjectives(definition);
        foreach (var continent in Continents)
            continent.Init(definition, game);
    }

    public bool AllNationsHaveOwner() => Nations.TrueForAll(nation => nation.Owner != null);

    /// <summary>
    /// Needs Init first: a continent whose Nations list is still empty counts as owned by anyone.
    /// </summary>
    public List<Continent> GetContinentsOwnedByPlayer(Player player) => Continents.FindAll(continent => continent.IsOwnedBy(player));

    public Continent GetContinentWithId(int continentId)
    {
        foreach (var continent in Continents)
            if (continent.ContinentId == continentId)
                return continent;
        throw new KeyNotFoundException($"Continent not found for continentId {continentId} continents={Continents.Count} mapId={Id}");
    }

    /// <summary>
    /// For ids that must exist; an unknown one throws, where FindNation returns null.
    /// </summary>
    public Nation GetNationWithId(int nationId) =>
        FindNation(nationId)
        ?? throw new KeyNotFoundException($"Nation not found for nationId {nationId} nations={Nations.Count} mapId={Id}");

    /// <summary>For ids that come from outside and may name no nation.</summary>
    public Nation? FindNation(int nationId)
    {
        foreach (var nation in Nations)
            if (nation.NationId == nationId)
                return nation;
        return null;
    }

    public Objective GetObjectiveWithId(int objectiveId)
    {
        foreach (var objective in Objectives)
            if (objective.Id == objectiveId)
                return objective;
        throw new KeyNotFoundException($"Objective not found for objectiveId {objectiveId} objectives={Objectives.Count} mapId={Id}");
    }

    /// <summary>
    /// Keeps the order of the ids and repeats duplicates; one unknown id fails the whole call.
    /// </summary>
    public List<Nation> GetNations(IEnumerable<int> nationIds) => nationIds.Select(GetNationWithId).ToList();

    private void TakeContinentsAndObjectives(MapData definition)
    {
        Continents = definition.regions.ConvertAll(region => new Continent(region));
        Objectives = definition.objectives.ConvertAll(objective => new Objective(objective));
    }
}
