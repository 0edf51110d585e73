/*
 * Turns rows of letters into a complete map. Draw places a hexagon for each letter, adds the
 * continents one after another, and connects the territories last, since that needs all of them.
 * Ids count from 1 in the order of adding, and Connect relies on that order. Y points up, so the
 * first row has the greatest Y.
 */
using System.Numerics;

namespace EmberAndOath.Server;

/// <summary>
/// A map as a player might sketch it. Each letter is a territory of that letter's continent, in a honeycomb whose every second row
/// lies half a cell further right. A sea route leads from each continent to the nearest land of every other one that is close.
/// </summary>
public sealed record IslandPlan(string Id, string Name, string[] Rows)
{
    /// <summary>
    /// A hexagon standing on a corner is √3 radii wide, about 181.9, and its rows lie 1.5 radii
    /// apart, 157.5. The margin exceeds the radius plus the greatest shift of Roughen, 105 + 22, so
    /// the land stays inside the map.
    /// </summary>
    private const float RADIUS = 105, ACROSS = RADIUS * 1.732f, DOWN = RADIUS * 1.5f, MARGIN = 200;
    private const int POINTS_OF_A_SIDE = 8;

    /// <summary>
    /// Indexed by the letter's distance from A, so plans may use only the capitals A to E.
    /// </summary>
    private static readonly string[] CONTINENTS = ["Ashland", "Brassmoor", "Cinderfell", "Dawnreach", "Emberhold"];

    public MapData Draw()
    {
        // With six rows, the longest of 8 characters, the map is about 1855 wide and 1187.5 high.
        var map = new MapData
        {
            id = Id, mapName = Name, width = Rows.Max(row => row.Length) * ACROSS + 2 * MARGIN, height = (Rows.Length - 1) * DOWN + 2 * MARGIN,
        };
        var cells = Rows.SelectMany((row, y) => row.Select((letter, x) => (Letter: letter, Middle: MiddleOf(x, y))))
            .Where(cell => char.IsLetter(cell.Letter));
        // Groups come in the order in which their letters first appear, so in "oath-ring"
        // Dawnreach (D) gets id 2, before Brassmoor (B).
        foreach (var continent in cells.GroupBy(cell => cell.Letter - 'A', cell => cell.Middle))
            AddContinent(map, CONTINENTS[continent.Key], [.. continent]);
        Connect(map);
        return map;
    }

    private static void AddContinent(MapData map, string name, List<Vector2> middles)
    {
        // The bonus is half the number of territories, rounded up: 5 give 3.
        var region = new RegionData { id = map.regions.Count + 1, name = name, bonus = (middles.Count + 1) / 2 };
        map.regions.Add(region);
        foreach (Vector2 middle in middles)
        {
            region.territoryIds.Add(map.territories.Count + 1);
            map.territories.Add(new TerritoryData
            {
                id = region.territoryIds[^1], name = $"{name} {region.territoryIds.Count}", troopsPosition = middle,
                splines = [new Spline { points = [.. Outline(middle)] }],
            });
        }
    }

    private static void Connect(MapData map)
    {
        // Each pair occurs once, the lower id first. Distances are in cells and rounded, because a
        // diagonal neighbour comes to about 1.00002 and would fail the test for 1.
        var pairs = (from one in map.territories
                     from other in map.territories
                     where one.id < other.id
                     let distance = MathF.Round(Vector2.Distance(one.troopsPosition, other.troopsPosition) / ACROSS, 1)
                     select (One: one, Other: other, Distance: distance)).ToList();
        // Territory ids rise from continent to continent, so two continents always form the same
        // key, never a reversed one.
        var routes = pairs.GroupBy(pair => (RegionOf(pair.One), RegionOf(pair.Other))).Select(between => between.MinBy(pair => pair.Distance));
        // A route spans at most two cells, such as one gap in a row. Union drops routes between
        // cells that already touch, which would otherwise be connected twice.
        var neighbours = pairs.Where(pair => pair.Distance <= 1).Union(routes.Where(pair => pair.Distance <= 2));
        foreach ((TerritoryData one, TerritoryData other, _) in neighbours)
        {
            one.connectionIds.Add(other.id);
            other.connectionIds.Add(one.id);
        }

        int RegionOf(TerritoryData territory) => map.regions.Find(region => region.territoryIds.Contains(territory.id))!.id;
    }

    /// <summary>
    /// Gives 48 points. Each side leaves out its end, which is the start of the next, and the first
    /// point isn't repeated at the end.
    /// </summary>
    private static IEnumerable<Vector2> Outline(Vector2 middle) =>
        from side in Enumerable.Range(0, 6)
        from step in Enumerable.Range(0, POINTS_OF_A_SIDE)
        select Roughen(middle + Vector2.Lerp(Corner(side), Corner(side + 1), (float)step / POINTS_OF_A_SIDE));

    /// <summary>
    /// Corner 0 is at the top, and corner 6 falls on it again, which closes the last side.
    /// </summary>
    private static Vector2 Corner(int index) => RADIUS * new Vector2(MathF.Sin(index * MathF.Tau / 6), MathF.Cos(index * MathF.Tau / 6));

    // The shift depends only on the point's position, so that neighbours still share their border.
    private static Vector2 Roughen(Vector2 point)
    {
        // Shifts by at most 17 + 5 = 22 either way.
        float Wave(float along, float across) => 17 * MathF.Sin(along / 53 + across / 131) + 5 * MathF.Sin(along / 13 - across / 29);

        return new Vector2(MathF.Round(point.X + Wave(point.Y, point.X), 1), MathF.Round(point.Y + Wave(point.X, point.Y), 1));
    }

    /// <summary>
    /// Odd rows move right by half a cell, as y % 2 / 2f is 0.5. The last row lies at the margin.
    /// </summary>
    private Vector2 MiddleOf(int x, int y) => new(MARGIN + (x + y % 2 / 2f) * ACROSS, MARGIN + (Rows.Length - 1 - y) * DOWN);
}
