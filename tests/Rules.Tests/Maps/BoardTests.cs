/*
 * Checks the map files for consistent ids, links and outlines, and for a layout that players can
 * read. Each test builds its own Board from a map name, so a failure points to one map. Links come
 * from the territories' connection lists and borders from the outlines; the tests hold these two
 * sources against each other, with drawn lines standing in where no border is shared.
 */
using System.Numerics;
using NetTopologySuite.Geometries;

namespace EmberAndOath.Rules.Tests;

public class BoardTests
{
    private const float SHORTEST_VISIBLE = 11;

    /// <summary>
    /// Taken from the enum, so a new map type is tested without a change here and needs an asset
    /// file of the same name.
    /// </summary>
    private static readonly string[] PLAYED =
        [.. Enum.GetNames<MapType>().Except([nameof(MapType.NONE), nameof(MapType.UNSUPPORTED), nameof(MapType.CUSTOM)])];

    public static TheoryData<string> Played => [.. PLAYED];
    public static TheoryData<string> All => [.. PLAYED, "PREVIEW"];

    [Theory, MemberData(nameof(Played))]
    public void It_has_the_territories_and_continents_that_the_lobby_promises(string name)
    {
        MapData map = new Board(name).Data;
        MapInfo promised = Enum.Parse<MapType>(name).GetMapInfo();

        Assert.Equal(promised.nationAmount, map.territories.Count);
        Assert.Equal(promised.continentAmount, map.regions.Count);
    }

    [Theory, MemberData(nameof(All))]
    public void Every_territory_has_its_own_id_a_translated_name_and_one_continent(string name)
    {
        MapData map = new Board(name).Data;
        int[] ids = [.. map.territories.Select(territory => territory.id).Order()];

        Assert.DoesNotContain(0, ids);
        Assert.Equal(ids, ids.Distinct());
        // A territory in two continents or in none changes the joined list: regions [1, 2] and [2,
        // 3] give 1, 2, 2, 3 instead of 1, 2, 3.
        Assert.Equal(ids, map.regions.SelectMany(region => region.territoryIds).Order());
        // Parse throws for an unknown name, and IsDefined also turns down a bare number that Parse
        // would accept.
        Assert.All(map.territories.Select(territory => territory.nameLocKey).Concat(map.regions.Select(region => region.nameLocKey)),
            key => Assert.True(Enum.IsDefined(Enum.Parse<LocKey>(key!))));
    }

    [Theory, MemberData(nameof(All))]
    public void Every_way_leads_back_and_together_they_reach_everywhere(string name)
    {
        var board = new Board(name);
        HashSet<(int, int)> links = [.. board.Links()];
        Assert.All(links, link => Assert.Contains((link.Item2, link.Item1), links));

        HashSet<int> reached = [board.Data.territories[0].id];
        // Add returns true only for a new id, so each pass adds one territory and the loop ends
        // when no link leads further.
        while (links.Where(link => reached.Contains(link.Item1)).Any(link => reached.Add(link.Item2))) { }
        Assert.Equal(board.Data.territories.Count, reached.Count);
    }

    [Theory, MemberData(nameof(All))]
    public void Outlines_are_whole_and_never_overlap(string name)
    {
        var board = new Board(name);
        Polygon[] shapes = [.. board.Shapes.Values.SelectMany(parts => parts)];

        Assert.All(shapes, shape => Assert.True(shape.IsValid));
        // Comparing only with later shapes tests each pair once, and the cheap envelope check
        // spares most intersections. The small tolerance allows for rounding along common edges.
        for (int i = 0; i < shapes.Length; i++)
            foreach (Polygon other in shapes[(i + 1)..].Where(other => other.EnvelopeInternal.Intersects(shapes[i].EnvelopeInternal)))
                Assert.InRange(shapes[i].Intersection(other).Area, 0, 0.01);
    }

    // Players couldn't tell whether territories are neighbours when four corners nearly meet, or when the sea between them is as
    // thin as a border.
    [Theory, MemberData(nameof(All))]
    public void Who_touches_whom_can_be_seen(string name)
    {
        var board = new Board(name);
        Dictionary<(int, int), float> borders = board.SharedBorders();
        HashSet<(int, int)> links = [.. board.Links()];

        // A border in the outlines needs a link and enough length; a link without a border needs a
        // drawn line instead.
        Assert.All(borders, border => Assert.True(border.Value >= SHORTEST_VISIBLE && links.Contains(border.Key),
            $"{border.Key} share {border.Value}"));
        Assert.All(links.Where(link => !borders.ContainsKey(link)), link => Assert.True(HasSeaRoute(board, link.Item1, link.Item2),
            $"no way from {link.Item1} to {link.Item2}"));
    }

    [Theory, MemberData(nameof(All))]
    public void Troops_stand_inside_their_territory_and_clear_of_each_other(string name)
    {
        var board = new Board(name);
        Assert.All(board.Data.territories, territory =>
        {
            // Only the first outline counts, so on a territory of several parts the troops must
            // stand on the part listed first.
            Assert.True(board.Shapes[territory.id][0].Contains(ToGeometry(territory.troopsPosition)));
            Assert.All(board.Data.territories.Where(other => other.id != territory.id),
                other => Assert.True(Vector2.Distance(other.troopsPosition, territory.troopsPosition) > 55, $"{territory.name} and {other.name}"));
        });
    }

    [Theory, MemberData(nameof(All))]
    public void No_number_covers_the_sign_of_a_headquarters_which_is_below_the_troops(string name)
    {
        List<TerritoryData> territories = new Board(name).Data.territories;
        foreach (TerritoryData territory in territories)
        {
            // The territory itself is among those checked and passes, since its own troops are 46
            // away and more than 38 is required.
            Vector2 sign = territory.troopsPosition - new Vector2(0, 46);
            Assert.All(territories, other => Assert.True(Vector2.Distance(other.troopsPosition, sign) > 38, $"{other.name} over {territory.name}"));
        }
    }

    private static bool HasSeaRoute(Board board, int from, int to)
    {
        // Only the two ends of a line matter; its course between them is not checked.
        Vector2[][] ends = [.. board.Data.polyLines.Select(line => line.spline!.points).Select(points => new[] { points[0], points[^1] })];
        bool Lands(Vector2 end, int territory) => board.Shapes[territory].Any(shape => shape.Distance(ToGeometry(end)) < 3);
        bool Leaves(Vector2 end) => end.X == 0 || end.X == board.Data.width;

        // Either one line joins both territories, in either direction, or each has a line of its
        // own that runs off the map's left or right edge. Such a line must start at the territory,
        // because only its last point is tested for leaving.
        return ends.Any(line => Lands(line[0], from) && Lands(line[1], to) || Lands(line[1], from) && Lands(line[0], to))
            || ends.Any(line => Lands(line[0], from) && Leaves(line[1])) && ends.Any(line => Lands(line[0], to) && Leaves(line[1]));
    }

    private static Geometry ToGeometry(Vector2 point) => GeometryFactory.Default.CreatePoint(new Coordinate(point.X, point.Y));
}
