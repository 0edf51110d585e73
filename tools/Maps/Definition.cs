/*
 * Turns a drawn map and its recipe into the MapData of the game. Of fills in regions, territories
 * and sea routes, with ids from the recipe and with points turned to the game's upward axis.
 * Bonuses and missions come last, because they rest on the finished territories: Fairness settles
 * them, or KeepRules takes them over from an earlier state.
 */
using System.Numerics;
using EmberAndOath.Rules;

namespace EmberAndOath.Maps;

/// <summary>Writes a drawn map as the definition that the game reads.</summary>
public static class Definition
{
    /// <summary>The lines with this picture are sea routes.</summary>
    public const string SEA_ROUTE = "SeaRoute";

    /// <param name="settled">An earlier state of the map, whose bonuses and missions stay; then no neighbour may have changed.</param>
    public static MapData Of(DrawnMap map, MapData? settled = null)
    {
        Recipe recipe = map.Recipe;
        var definition = new MapData
        {
            id = recipe.Name,
            mapName = recipe.Title,
            width = recipe.Width,
            height = recipe.Height,
            regions = [.. recipe.Continents.Select(continent => new RegionData
            {
                id = recipe.IdOf(continent),
                name = Lettering.Title(continent.Name),
                nameLocKey = continent.Name,
                territoryIds = [.. continent.Territories.Select(recipe.IdOf).Order()],
            })],
            territories = [.. recipe.Territories.OrderBy(recipe.IdOf).Select(territory => Territory(map, territory))],
            polyLines = [.. map.Crossings.SelectMany(crossing => crossing.Lines).Select(line => new PolyLineData
            {
                path = SEA_ROUTE,
                spline = ToSpline(map, line),
                tiling = 1,
                width = 4,
                pivot = 0.5f,
            })],
        };
        // Both ways change the definition in place.
        if (settled is null)
            new Fairness(definition, recipe).Settle();
        else
            KeepRules(definition, settled);
        return definition;
    }

    private static void KeepRules(MapData definition, MapData settled)
    {
        // Neighbours are compared as sets: 2, 5 equals 5, 2, but not 2 alone. A territory that the
        // settled map lacks gives null, which isn't true either, so it throws as well.
        foreach (TerritoryData territory in definition.territories)
            if (settled.GetTerritoryData(territory.id)?.connectionIds.ToHashSet().SetEquals(territory.connectionIds) != true)
                throw new InvalidOperationException($"{territory.name} has other neighbours now.");
        // Regions are matched by id, so each one must exist in the settled map.
        foreach (RegionData region in definition.regions)
            region.bonus = settled.GetRegionData(region.id)!.bonus;
        definition.objectives = settled.objectives;
    }

    /// <summary>
    /// The recipe's name serves twice: unchanged as the key for translations, and through Lettering
    /// as the readable title. Neighbours, chip and outlines are all looked up by the id.
    /// </summary>
    private static TerritoryData Territory(DrawnMap map, string name)
    {
        int id = map.Recipe.IdOf(name);
        return new TerritoryData
        {
            id = id,
            name = Lettering.Title(name),
            nameLocKey = name,
            connectionIds = [.. map.Neighbours.Of(id)],
            troopsPosition = Flip(map, map.Chips[id].At),
            splines = [.. map.Outlines[id].Select(ring => ToSpline(map, ring))],
        };
    }

    /// <summary>
    /// Keeps the order of the points. On a map 1000 high, a y of 200.04 becomes 799.96 and is
    /// rounded to 800; x isn't rounded.
    /// </summary>
    private static Spline ToSpline(DrawnMap map, List<Point> points) => new() { points = [.. points.Select(point => Flip(map, point))] };

    // The game's map grows upwards.
    private static Vector2 Flip(DrawnMap map, Point point) => new((float)point.X, (float)Math.Round(map.Recipe.Height - point.Y, 1));
}
