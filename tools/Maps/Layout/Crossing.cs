namespace EmberAndOath.Maps;

/// <summary>The lines of a sea route: one, or two that leave the map on both sides and mean the way round the world.</summary>
public static class Crossing
{
    private const double BOW = 0.12;
    private const int PARTS = 10;

    /// <summary>How far the line reaches onto the land. Otherwise a narrow strait would show only one of its dots.</summary>
    private const double ASHORE = 7;

    /// <summary>How much a crossing's distance from the troops on both sides counts, beside its own length.</summary>
    private const double NEAR_TROOPS = 0.35;

    public static List<List<Point>> Draw(DrawnMap map, Sheet sheet, Route route)
    {
        int from = map.Recipe.IdOf(route.From), to = map.Recipe.IdOf(route.To);
        Point fromTroops = map.Chips[from].At, toTroops = map.Chips[to].At;
        Point[] shore = Shore(map, from), farShore = Shore(map, to);

        if (Math.Abs(fromTroops.X - toTroops.X) > map.Recipe.Width * 0.6)
        {
            Point west = shore.Concat(farShore).MinBy(point => point.X);
            Point east = shore.Concat(farShore).MaxBy(point => point.X);
            return [[west, (0, west.Y - 12)], [east, (map.Recipe.Width, east.Y - 12)]];
        }

        if (route.Through is { } place)
        {
            Point through = sheet.Place(place), start = shore.MinBy(through.DistanceTo), end = farShore.MinBy(through.DistanceTo);
            return [GoAshore(map, from, to, Curve(start, through * 2 - Point.Between(start, end, 0.5), end))];
        }

        (Point a, Point b) = shore.AsParallel()
            .Select(a => (a, b: farShore.MinBy(b => a.DistanceTo(b) + NEAR_TROOPS * b.DistanceTo(toTroops))))
            .MinBy(pair => pair.a.DistanceTo(pair.b) + NEAR_TROOPS * (pair.a.DistanceTo(fromTroops) + pair.b.DistanceTo(toTroops)));

        Point along = b - a;
        Point bow = new Point(-along.Y, along.X) * BOW * (along.X < 0 ? -1 : 1);
        return [GoAshore(map, from, to, Curve(a, Point.Between(a, b, 0.5) + bow, b))];
    }

    // The coast of a territory, without the parts close to its neighbours.
    private static Point[] Shore(DrawnMap map, int territory)
    {
        Point[] coast = [.. map.Arcs.Where(arc => arc.IsCoast && (arc.Left == territory || arc.Right == territory)).SelectMany(Along)];
        return coast.Length > 0 ? coast : [.. map.Outlines[territory][0]];
    }

    private static IEnumerable<Point> Along(Arc arc)
    {
        double margin = arc.Closed ? 0 : Math.Min(22, arc.Length / 3), walked = 0, length = arc.Length;
        for (int i = 1; i < arc.Points.Count; i++)
        {
            Point from = arc.Points[i - 1], to = arc.Points[i];
            double step = from.DistanceTo(to);
            for (double at = 0; at < step; at += 4)
                if (walked + at >= margin && walked + at <= length - margin)
                    yield return Point.Between(from, to, at / step);
            walked += step;
        }
    }

    private static List<Point> Curve(Point from, Point towards, Point to) =>
    [
        .. Enumerable.Range(0, PARTS + 1).Select(i => i / (double)PARTS)
            .Select(t => Point.Between(Point.Between(from, towards, t), Point.Between(towards, to, t), t)),
    ];

    private static List<Point> GoAshore(DrawnMap map, int from, int to, List<Point> line) =>
        [Ashore(map, from, line[1], line[0]), .. line[1..^1], Ashore(map, to, line[^2], line[^1])];

    // On a narrow cape there is no room to go ashore.
    private static Point Ashore(DrawnMap map, int territory, Point sea, Point coast)
    {
        Point inland = coast + (coast - sea) * (ASHORE / Math.Max(1, sea.DistanceTo(coast)));
        var place = new NetTopologySuite.Geometries.Point(inland.X, inland.Y);
        return map.Shapes[territory].Any(shape => shape.Contains(place)) ? inland : coast;
    }
}
