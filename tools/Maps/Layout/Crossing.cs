namespace EmberAndOath.Maps;

/// <summary>The lines of a sea route: one, or two that leave the map on both sides and mean the way round the world.</summary>
public static class Crossing
{
    private const double BOW = 0.12;
    private const int PARTS = 10;

    public static List<List<Point>> Draw(Recipe recipe, Sheet sheet, Route route, IReadOnlyDictionary<int, List<List<Point>>> outlines)
    {
        IEnumerable<Point> from = outlines[recipe.IdOf(route.From)].SelectMany(ring => ring);
        IEnumerable<Point> to = outlines[recipe.IdOf(route.To)].SelectMany(ring => ring);
        if (route.Through.Length > 0)
        {
            Point[] through = [.. route.Through.Select(sheet.Place)];
            return [[from.MinBy(point => point.DistanceTo(through[0])), .. through, to.MinBy(point => point.DistanceTo(through[^1]))]];
        }

        (Point a, Point b) = Closest(from, to);
        if (a.DistanceTo(b) < recipe.Width * 0.6)
            return [Curve(a, b)];
        (Point west, Point east) = a.X < b.X ? (a, b) : (b, a);
        (west, east) = (from.Concat(to).MinBy(point => point.X), from.Concat(to).MaxBy(point => point.X));
        return [[west, (0, west.Y - 12)], [east, (recipe.Width, east.Y - 12)]];
    }

    private static (Point, Point) Closest(IEnumerable<Point> from, IEnumerable<Point> to)
    {
        Point[] shore = [.. to];
        return from.AsParallel().Select(a => (a, b: shore.MinBy(b => b.DistanceTo(a)))).MinBy(pair => pair.a.DistanceTo(pair.b));
    }

    private static List<Point> Curve(Point a, Point b)
    {
        Point along = b - a;
        Point bend = Point.Between(a, b, 0.5) + new Point(-along.Y, along.X) * BOW * (along.X < 0 ? -1 : 1);
        return [.. Enumerable.Range(0, PARTS + 1).Select(i => i / (double)PARTS)
            .Select(t => Point.Between(Point.Between(a, bend, t), Point.Between(bend, b, t), t))];
    }
}
