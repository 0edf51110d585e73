using System.Numerics;
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>
/// The sea routes that connect territories, drawn as dashed lines. A route around the world leaves the map on one side, with an arrow,
/// and comes back on the other.
/// </summary>
internal static class SeaRoutes
{
    /// <summary>The name of these lines in a map's file. Other lines aren't drawn.</summary>
    public const string PATH = "SeaRoute";

    // In units of the map.
    private const float DASH = 7, GAP = 6, BEYOND = 22, ARROW = 8;

    // In units of the interface.
    private const float WIDTH = 6.5f, EDGE = 3;

    public static void AddTo(SceneObject ground, MapData map)
    {
        Vector2[][] dashes = [.. Lines(map).SelectMany(line => Cut(line, map.width))];
        AddLines(dashes, WIDTH + 2 * EDGE, Palette.INK.Fade(0.8f), MapOrder.ROUTES);
        AddLines(dashes, WIDTH, Palette.VELLUM, MapOrder.ROUTES + 1);

        void AddLines(Vector2[][] lines, float width, SKColorF color, int order) => ground.AddChild(new SceneObject("Sea routes",
            new OutlineRenderer
            {
                Outlines = lines, AreOpen = true, Width = width, Softness = 1.4f, Color = color,
                SortingLayer = SortingLayer.OVERLAY, SortingOrder = order,
            }));
    }

    public static IEnumerable<Vector2[]> Lines(MapData map) =>
        map.polyLines.Where(line => line.path == PATH && line.spline is { points.Count: > 1 }).Select(line => line.spline!.points.ToArray());

    public static float LengthOf(Vector2[] line) => line.Zip(line.Skip(1), Vector2.Distance).Sum();

    public static float DistanceTo(Vector2 place, Vector2[] way) => Vector2.Distance(place, FindNearest(place, way));

    /// <summary>The point of a way that is nearest to a place.</summary>
    public static Vector2 FindNearest(Vector2 place, Vector2[] way)
    {
        Vector2 nearest = way[0];
        for (int i = 1; i < way.Length; i++)
        {
            Vector2 from = way[i - 1], step = way[i] - from;
            if (step == Vector2.Zero)
                continue;

            Vector2 found = from + step * Math.Clamp(Vector2.Dot(place - from, step) / step.LengthSquared(), 0, 1);
            if (Vector2.DistanceSquared(place, found) < Vector2.DistanceSquared(place, nearest))
                nearest = found;
        }

        return nearest;
    }

    /// <summary>The points beside the map at which routes around the world end.</summary>
    public static IEnumerable<Vector2> FindExits(MapData map) =>
        Lines(map).Where(line => LeavesMap(line, map.width)).Select(line => line[^1] + Space.Normalize(line[^1] - line[^2]) * BEYOND);

    /// <summary>The points at which the shortest way between two places leaves the map and comes back; null if it stays on the map.</summary>
    public static (Vector2 Out, Vector2 Back)? FindWayRound(MapData map, Vector2 from, Vector2 to)
    {
        if (MathF.Abs(from.X - to.X) < map.width / 2)
            return null;

        List<Vector2> exits = [.. FindExits(map)];
        List<Vector2> near = exits.FindAll(exit => exit.X < map.width / 2 == from.X < map.width / 2), far = [.. exits.Except(near)];
        return near.Count == 0 || far.Count == 0 ? null
            : (near.MinBy(exit => Vector2.Distance(exit, from)), far.MinBy(exit => Vector2.Distance(exit, to)));
    }

    private static bool LeavesMap(Vector2[] line, float mapWidth) => line[^1].X == 0 || line[^1].X == mapWidth;

    // The dashes are made a little longer or shorter, so that each route begins and ends with a whole one.
    private static IEnumerable<Vector2[]> Cut(Vector2[] line, float mapWidth)
    {
        Vector2 last = line[^1], along = Space.Normalize(last - line[^2]);
        bool leaves = LeavesMap(line, mapWidth);
        Vector2[] points = leaves ? [.. line, last + along * BEYOND] : [.. line];
        float length = LengthOf(points);
        int count = Math.Max((int)MathF.Round((length + GAP) / (DASH + GAP)), 2);
        float fit = length / (count * (DASH + GAP) - GAP);
        for (int i = 0; i < count; i++)
        {
            float from = i * (DASH + GAP) * fit;
            yield return [At(points, from), At(points, from + DASH * fit / 2), At(points, from + DASH * fit)];
        }

        if (!leaves)
            yield break;

        Vector2 tip = points[^1] + along * 2, across = new(-along.Y, along.X);
        yield return [tip + (across - along) * ARROW, tip, tip - (across + along) * ARROW];
    }

    private static Vector2 At(Vector2[] line, float distance)
    {
        for (int i = 1; i < line.Length; i++)
        {
            float step = Vector2.Distance(line[i - 1], line[i]);
            if (distance <= step)
                return Vector2.Lerp(line[i - 1], line[i], distance / step);
            distance -= step;
        }

        return line[^1];
    }
}
