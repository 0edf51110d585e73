namespace EmberAndOath.Maps;

/// <summary>A line between two territories, or between a territory and the sea. Both sides use the same points,
/// so neighbours fit exactly.</summary>
/// <param name="Left">What lies on the left of somebody who walks along it.</param>
/// <param name="Closed">It has no end: the border of an island.</param>
public sealed record Arc(byte Left, byte Right, List<Point> Points, bool Closed)
{
    public bool IsCoast => Left == Board.WATER || Right == Board.WATER;

    public double Length => Points.Zip(Points.Skip(1), (a, b) => a.DistanceTo(b)).Sum();
}
