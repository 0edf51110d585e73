/*
 * Loads a map from its JSON asset and derives the geometry that the map tests check. The
 * constructor turns outlines into polygons and records each directed edge with its territory.
 * SharedBorders then pairs an edge with its reverse, so neighbours touch only where their points
 * are identical and their outlines run the same way round.
 */
using System.Numerics;
using NetTopologySuite.Geometries;

namespace EmberAndOath.Rules.Tests;

/// <summary>A map as it ships, with what a player sees on it.</summary>
public sealed class Board
{
    private static readonly GeometryFactory GEOMETRY = new();

    public Board(string name)
    {
        Data = RulesJson.Read<MapData>(File.ReadAllText(Path.Combine(AppContext.BaseDirectory, "assets", "Maps", name + ".json")));
        Shapes = Data.territories.ToDictionary(territory => territory.id, territory => territory.splines.Select(ToPolygon).ToArray());
        foreach (TerritoryData territory in Data.territories)
            foreach ((Vector2 from, Vector2 to) in territory.splines.SelectMany(Edges))
                sides[(from, to)] = territory.id;
    }

    /// <summary>
    /// Neighbours store a common edge as (a, b) and (b, a), so SharedBorders lists each border
    /// under both orders of ids.
    /// </summary>
    private readonly Dictionary<(Vector2, Vector2), int> sides = [];

    public MapData Data { get; }
    public Dictionary<int, Polygon[]> Shapes { get; }

    /// <summary>How long the line is that two territories share, point for point.</summary>
    public Dictionary<(int, int), float> SharedBorders() => sides
        .Where(side => sides.TryGetValue((side.Key.Item2, side.Key.Item1), out int other) && other != side.Value)
        .GroupBy(side => (side.Value, sides[(side.Key.Item2, side.Key.Item1)]), side => Vector2.Distance(side.Key.Item1, side.Key.Item2))
        .ToDictionary(border => border.Key, border => border.Sum());

    public IEnumerable<(int From, int To)> Links() =>
        Data.territories.SelectMany(territory => territory.connectionIds.Select(other => (territory.id, other)));

    /// <summary>
    /// The modulo closes the ring: with 4 points the last edge runs from point 3 to point 0.
    /// </summary>
    private static IEnumerable<(Vector2, Vector2)> Edges(Spline outline) =>
        outline.points.Select((point, i) => (point, outline.points[(i + 1) % outline.points.Count]));

    /// <summary>
    /// A polygon ring must end on its first coordinate, hence the appended point.
    /// </summary>
    private static Polygon ToPolygon(Spline outline) => GEOMETRY.CreatePolygon(
        [.. outline.points.Append(outline.points[0]).Select(point => new Coordinate(point.X, point.Y))]);
}
