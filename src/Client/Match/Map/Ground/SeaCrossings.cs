using System.Numerics;
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>Finds the sea routes of a map that names none, as the maps by players do: wherever neighbours don't touch each other.</summary>
internal static class SeaCrossings
{
    /// <summary>Neighbours that are nearer to each other, in units of the map, share a border.</summary>
    private const float TOUCHING = 4;

    /// <summary>A route can begin at each corner of a coast, and on straight coasts at least once in so many units of the map.</summary>
    private const float SPACING = 40;

    /// <summary>
    /// The most lines that are tried for one map: enough if each territory has six neighbours. A stranger's map that connects everything with
    /// everything could need millions, and the game would stand still for minutes.
    /// </summary>
    private const int MOST_LINES = 6 * MapBuilder.MOST_CORNERS;

    /// <param name="room">The greatest length of all routes together. The shortest come first.</param>
    public static void AddTo(MapData map, float room)
    {
        if (SeaRoutes.Lines(map).Any())
            return;

        foreach (Vector2[] line in Find(map).OrderBy(SeaRoutes.LengthOf).ToArray())
        {
            room -= line.Length + SeaRoutes.LengthOf(line);
            if (room < 0)
                return;

            map.polyLines.Add(new PolyLineData { path = SeaRoutes.PATH, spline = new Spline { points = [.. line] } });
        }
    }

    private static IEnumerable<Vector2[]> Find(MapData map)
    {
        // Each coast ends where it begins.
        Dictionary<int, Vector2[][]> coasts = map.territories.DistinctBy(territory => territory.id).ToDictionary(territory => territory.id,
            territory => territory.splines.Where(spline => spline.points.Count > 0).Select(spline => (Vector2[])[.. spline.points, spline.points[0]]).ToArray());
        Vector2[][] land = [.. coasts.Values.SelectMany(outlines => outlines)];
        SKRect extent = GeometryUtils.GetBounds([.. land.SelectMany(outline => outline)]);
        bool canGoRound = extent.Left > 0 && extent.Right < map.width && map.width <= MapData.LARGE_MAP_WIDTH;
        var links = map.territories.SelectMany(from => from.connectionIds.Where(to => to != from.id && coasts.ContainsKey(to))
            .Select(to => (Math.Min(from.id, to), Math.Max(from.id, to)))).Distinct();
        int linesLeft = MOST_LINES;
        foreach ((int one, int other) in links)
        {
            if (FindStrait(coasts[one], coasts[other], land, ref linesLeft) is not { } strait)
                continue;

            if (MathF.Abs(strait[1].X - strait[0].X) < map.width / 2)
            {
                yield return strait;
            }
            else if (canGoRound)
            {
                Vector2 west = coasts[one].Concat(coasts[other]).SelectMany(outline => outline).MinBy(corner => corner.X);
                Vector2 east = coasts[one].Concat(coasts[other]).SelectMany(outline => outline).MaxBy(corner => corner.X);
                yield return [west, west with { X = 0 }];
                yield return [east, east with { X = map.width }];
            }
        }
    }

    /// <returns>
    /// The shortest line between two territories that crosses no land, or any land if there is no such line; null if they touch, or if no
    /// lines are left.
    /// </returns>
    private static Vector2[]? FindStrait(Vector2[][] one, Vector2[][] other, Vector2[][] land, ref int linesLeft)
    {
        if (one.Length == 0 || other.Length == 0)
            return null;

        List<Vector2[]> lines = [];
        foreach ((Vector2[][] near, Vector2[][] far) in new[] { (one, other), (other, one) })
        {
            foreach (Vector2 place in near.SelectMany(FindPlaces))
            {
                if (--linesLeft < 0)
                    return null;

                Vector2 opposite = far.Select(coast => SeaRoutes.FindNearest(place, coast)).MinBy(found => Vector2.DistanceSquared(place, found));
                if (Vector2.Distance(place, opposite) < TOUCHING)
                    return null;

                lines.Add([place, opposite]);
            }
        }

        Vector2[][] shortestFirst = [.. lines.OrderBy(SeaRoutes.LengthOf)];
        return shortestFirst.FirstOrDefault(line => !land.Any(coast => Crosses(line, coast))) ?? shortestFirst[0];
    }

    private static IEnumerable<Vector2> FindPlaces(Vector2[] coast)
    {
        for (int i = 1; i < coast.Length; i++)
        {
            int steps = (int)(Vector2.Distance(coast[i - 1], coast[i]) / SPACING) + 1;
            for (int step = 1; step <= steps; step++)
                yield return Vector2.Lerp(coast[i - 1], coast[i], (float)step / steps);
        }
    }

    private static bool Crosses(Vector2[] line, Vector2[] coast)
    {
        // Without its ends, which lie on coasts.
        Vector2 from = Vector2.Lerp(line[0], line[1], 0.02f), to = Vector2.Lerp(line[0], line[1], 0.98f);
        for (int i = 1; i < coast.Length; i++)
        {
            if (IsLeft(from, to, coast[i - 1]) != IsLeft(from, to, coast[i]) && IsLeft(coast[i - 1], coast[i], from) != IsLeft(coast[i - 1], coast[i], to))
                return true;
        }

        return false;

        static bool IsLeft(Vector2 from, Vector2 to, Vector2 place) =>
            (to.X - from.X) * (place.Y - from.Y) > (to.Y - from.Y) * (place.X - from.X);
    }
}
