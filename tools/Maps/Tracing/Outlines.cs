/*
 * Collects the arcs that border a territory, turns them so that it lies on their right, and chains
 * the open ones end to start until each ring closes.
 */
namespace EmberAndOath.Maps;

/// <summary>Joins arcs to the closed outlines of one territory, the largest first.</summary>
public static class Outlines
{
    public static List<List<Point>> Of(byte territory, IEnumerable<Arc> arcs)
    {
        List<List<Point>> rings = [], open = [];
        foreach (Arc arc in arcs)
            if (arc.Right == territory)
                (arc.Closed ? rings : open).Add(arc.Points);
            else if (arc.Left == territory)
                (arc.Closed ? rings : open).Add([.. arc.Points.AsEnumerable().Reverse()]);

        while (open.Count > 0)
            rings.Add(Join(open));

        // With y pointing down and the territory on the right, an outer ring has a positive area
        // and a hole a negative one: (0,0), (1,0), (1,1), (0,1) gives 1.
        if (rings.Any(ring => Area(ring) < 0))
            throw new InvalidOperationException($"Territory {territory} has a hole, and an outline can't have one.");
        return [.. rings.OrderByDescending(Area)];
    }

    private static List<Point> Join(List<List<Point>> open)
    {
        List<Point> ring = [];
        for (List<Point>? next = open[0]; next != null; next = open.Find(arc => arc[0] == next[^1]))
        {
            open.Remove(next);
            // The last point is left out because the next arc, or the ring's own start, repeats
            // it.
            ring.AddRange(next.SkipLast(1));
        }
        return ring;
    }

    private static double Area(List<Point> ring)
    {
        double area = 0;
        for (int i = 0; i < ring.Count; i++)
        {
            Point a = ring[i], b = ring[(i + 1) % ring.Count];
            area += a.X * b.Y - b.X * a.Y;
        }
        return area / 2;
    }
}
