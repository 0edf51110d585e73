/*
 * Lets recipes write places as bare pairs, such as (250, 130), and still do vector arithmetic with
 * them.
 */
namespace EmberAndOath.Maps;

/// <summary>A place: longitude and latitude in a recipe, map units on the sheet.</summary>
public readonly record struct Point(double X, double Y)
{
    public static implicit operator Point((double X, double Y) pair) => new(pair.X, pair.Y);
    public static Point operator +(Point a, Point b) => new(a.X + b.X, a.Y + b.Y);
    public static Point operator -(Point a, Point b) => new(a.X - b.X, a.Y - b.Y);
    public static Point operator *(Point a, double factor) => new(a.X * factor, a.Y * factor);

    public double Length => Math.Sqrt(X * X + Y * Y);
    public double DistanceTo(Point other) => (this - other).Length;
    /// <summary>
    /// The share isn't clamped: from X 0 to X 8, 0.25 gives 2, and 1.5 gives 12, beyond b.
    /// </summary>
    public static Point Between(Point a, Point b, double share) => a + (b - a) * share;
}
