using System.Numerics;
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>Finds the sea routes of a map that names none, as the maps by players do: wherever neighbours don't touch each other.</summary>
internal static class SeaCrossings
{
    /// <summary>Neighbours that are nearer to each other, in units of the map, share a border.</summary>
    private const float TOUCHING = 4;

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
        Dictionary<int, Vector2[][]> coasts = map.territories.DistinctBy(territory => territory.id).ToDictionary(territory => territory.id,
            territory => territory.splines.Where(spline => spline.points.Count > 0).Select(spline => spline.points.ToArray()).ToArray());
        SKRect land = GeometryUtils.GetBounds([.. coasts.Values.SelectMany(outlines => outlines).SelectMany(outline => outline)]);
        bool canGoRound = land.Left > 0 && land.Right < map.width && map.width <= MapData.LARGE_MAP_WIDTH;
        var links = map.territories.SelectMany(from => from.connectionIds.Where(to => to != from.id && coasts.ContainsKey(to))
            .Select(to => (Math.Min(from.id, to), Math.Max(from.id, to)))).Distinct();
        foreach ((int one, int other) in links)
        {
            if (FindStrait(coasts[one], coasts[other]) is not { } strait)
                continue;

            Vector2[] line = [strait.From, strait.To];
            if (MathF.Abs(strait.To.X - strait.From.X) < map.width / 2)
            {
                yield return line;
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

    /// <returns>The nearest points of two territories; null if they touch.</returns>
    private static (Vector2 From, Vector2 To)? FindStrait(Vector2[][] one, Vector2[][] other)
    {
        (Vector2 From, Vector2 To)? strait = null;
        float width = float.PositiveInfinity;
        foreach (Vector2[] coast in one)
        {
            foreach (Vector2[] opposite in other)
            {
                if (IsBorder(coast, opposite) || IsBorder(opposite, coast))
                    return null;
            }
        }

        return strait;

        bool IsBorder(Vector2[] corners, Vector2[] outline)
        {
            foreach (Vector2 corner in corners)
            {
                Vector2 before = outline[^1];
                foreach (Vector2 next in outline)
                {
                    Vector2 nearest = FindNearest(corner, before, next);
                    float distance = Vector2.Distance(corner, nearest);
                    if (distance < width)
                        (width, strait) = (distance, (corner, nearest));
                    before = next;
                }

                if (width < TOUCHING)
                    return true;
            }

            return false;
        }
    }

    private static Vector2 FindNearest(Vector2 place, Vector2 from, Vector2 to)
    {
        Vector2 way = to - from;
        return way == Vector2.Zero ? from : from + way * Math.Clamp(Vector2.Dot(place - from, way) / way.LengthSquared(), 0, 1);
    }
}
