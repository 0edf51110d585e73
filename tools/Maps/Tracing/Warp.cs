namespace EmberAndOath.Maps;

/// <summary>
/// Bends a map that was planned in rows, so that it looks natural, and fits it into its sheet again. Borders and coasts bend
/// together, so all territories keep their neighbours.
/// </summary>
internal static class Warp
{
    private const double STEP = 3, MARGIN = 45;

    public static List<Arc> Apply(List<Arc> arcs, Func<Point, Point> bend, Recipe recipe)
    {
        List<Arc> bent = [.. arcs.Select(arc => arc with { Points = [.. InSmallSteps(arc).Select(bend)] })];
        Point[] all = [.. bent.SelectMany(arc => arc.Points)];
        Point from = (all.Min(point => point.X), all.Min(point => point.Y)), to = (all.Max(point => point.X), all.Max(point => point.Y));
        return [.. bent.Select(arc => Pen.Thin(arc with { Points = [.. arc.Points.Select(Fit)] }, 0.3))];

        Point Fit(Point point) => (
            double.Lerp(MARGIN, recipe.Width - MARGIN, (point.X - from.X) / (to.X - from.X)),
            double.Lerp(MARGIN, recipe.Height - MARGIN, (point.Y - from.Y) / (to.Y - from.Y)));
    }

    /// <summary>Moves points sideways, in a wave that runs across the sheet. Lines never cross each other, however high the wave is.</summary>
    public static Point Wave(this Point point, double degrees, double height, double length, double phase = 0)
    {
        (double sin, double cos) = Math.SinCos(double.DegreesToRadians(degrees));
        return point + new Point(-sin, cos) * (height * Math.Sin(Math.Tau * ((point.X * cos + point.Y * sin) / length + phase)));
    }

    private static IEnumerable<Point> InSmallSteps(Arc arc)
    {
        List<Point> points = arc.Closed ? [.. arc.Points, arc.Points[0]] : arc.Points;
        foreach ((Point from, Point to) in points.Zip(points.Skip(1)))
        {
            int steps = (int)(from.DistanceTo(to) / STEP) + 1;
            for (int step = 0; step < steps; step++)
                yield return Point.Between(from, to, step / (double)steps);
        }

        if (!arc.Closed)
            yield return points[^1];
    }
}
