/*
 * Reworks the points of an arc and leaves its two sides alone. Because it handles whole arcs and
 * not outlines, neighbours keep sharing one line.
 */
namespace EmberAndOath.Maps;

/// <summary>Smooths the steps that tracing leaves in lines, and leaves out points that aren't needed. The ends stay where they are.</summary>
public static class Pen
{
    public static Arc Smooth(Arc arc, int rounds)
    {
        Point[] points = [.. arc.Points];
        int last = points.Length - 1;
        if (points.Length < 4)
            return arc;
        for (int round = 0; round < rounds; round++)
        {
            var next = (Point[])points.Clone();
            // Each point moves halfway towards the middle of its neighbours, so heights 0, 1, 0
            // turn the 1 into 0.5. Open arcs skip both ends, or they would part at junctions;
            // closed ones wrap around.
            for (int i = arc.Closed ? 0 : 1; i < (arc.Closed ? points.Length : last); i++)
                next[i] = points[i] * 0.5 + (points[i == 0 ? last : i - 1] + points[i == last ? 0 : i + 1]) * 0.25;
            points = next;
        }
        return arc with { Points = [.. points] };
    }

    /// <summary>Leaves out every point that lies closer than this to the line without it.</summary>
    public static Arc Thin(Arc arc, double tolerance)
    {
        if (!arc.Closed)
            return arc with { Points = [.. Thin(arc.Points, tolerance).Select(Round)] };

        // A ring has no ends to hold on to, so it is cut at its first and middle points, which
        // both stay. Of 10 points, one half runs 0 to 5 and the other 5 to 9 and back to 0;
        // joining drops the second 5 and 0.
        int half = arc.Points.Count / 2;
        IEnumerable<Point> there = Thin(arc.Points[..(half + 1)], tolerance);
        IEnumerable<Point> back = Thin([.. arc.Points[half..], arc.Points[0]], tolerance);
        return arc with { Points = [.. there.Concat(back.Skip(1).SkipLast(1)).Select(Round)] };
    }

    private static IEnumerable<Point> Thin(List<Point> points, double tolerance)
    {
        if (points.Count < 3)
            return points;
        int farthest = 0;
        double distance = tolerance;
        for (int i = 1; i < points.Count - 1; i++)
            if (DistanceToLine(points[i], points[0], points[^1]) is var d && d > distance)
                (farthest, distance) = (i, d);
        return farthest == 0
            ? [points[0], points[^1]]
            : Thin(points[..(farthest + 1)], tolerance).Concat(Thin(points[farthest..], tolerance).Skip(1));
    }

    private static double DistanceToLine(Point point, Point from, Point to)
    {
        Point along = to - from;
        // An arc can return to the junction it left, and then there is no line to measure from.
        if (along.Length < 1e-6)
            return point.DistanceTo(from);
        return Math.Abs((point.X - from.X) * along.Y - (point.Y - from.Y) * along.X) / along.Length;
    }

    /// <summary>
    /// Equal ends round to equal values, so Outlines can still match them exactly.
    /// </summary>
    private static Point Round(Point point) => new(Math.Round(point.X, 1), Math.Round(point.Y, 1));
}
