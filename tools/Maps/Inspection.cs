/*
 * Checks a finished map through a lazy iterator: each test runs only as the caller asks for the
 * next fault, and an empty sequence means that none was found. Doubtful borders and needless
 * routes were already collected by Neighbours, while crowded chips and narrow gaps are sought
 * here, pair by pair.
 */
using NetTopologySuite.Geometries;

namespace EmberAndOath.Maps;

/// <summary>Lists the faults of a drawn map that would confuse players.</summary>
public static class Inspection
{
    /// <summary>Sea narrower than this looks like a border.</summary>
    private const double NARROW_SEA = 9;

    public static IEnumerable<string> Faults(DrawnMap map)
    {
        string Name(int id) => map.NameOf(id);

        if (!map.Neighbours.AreAllConnected())
            yield return "not every territory can be reached";
        foreach ((int a, int b, double length) in map.Neighbours.Doubtful)
            yield return $"{Name(a)} and {Name(b)} share only {length:0.0}";
        foreach (Route route in map.Neighbours.Needless)
            yield return $"{route.From} and {route.To} touch and need no sea route";
        foreach ((Route route, List<List<Point>> lines) in map.Crossings)
            if (lines.Sum(line => line[0].DistanceTo(line[^1])) < NARROW_SEA)
                yield return $"the sea between {route.From} and {route.To} is too narrow to see the route";

        foreach ((int id, Polygon[] shapes) in map.Shapes)
            foreach (Polygon shape in shapes)
                if (!shape.IsValid)
                    yield return $"{Name(id)} has an outline that crosses itself";

        // Sorted ids and b > a give each pair once, in a fixed order: 1, 2, 3 gives 1-2, 1-3, 2-3.
        int[] ids = [.. map.Shapes.Keys.Order()];
        foreach (int a in ids)
            foreach (int b in ids.Where(b => b > a))
            {
                if (map.Chips[a].Overlap(map.Chips[b]) is > 1 and var overlap)
                    yield return $"{Name(a)} and {Name(b)} write over each other by {overlap:0}";
                // A gap of 0 is left out, since a shared border that is too short is already
                // listed as doubtful.
                if (!map.Neighbours.Of(a).Contains(b) && Distance(map.Shapes[a], map.Shapes[b]) is > 0 and < NARROW_SEA and var gap)
                    yield return $"{Name(a)} and {Name(b)} are only {gap:0.0} apart and yet no neighbours";
            }
    }

    private static double Distance(Polygon[] a, Polygon[] b)
    {
        // Bounding boxes are never farther apart than the shapes inside them, so this cheap test
        // can rule out a narrow gap. MaxValue then fails the caller's upper limit.
        if (a.All(one => b.All(other => one.EnvelopeInternal.Distance(other.EnvelopeInternal) > NARROW_SEA)))
            return double.MaxValue;
        return a.Min(one => b.Min(other => one.Distance(other)));
    }
}
