using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>The way of an arrow from troops to troops: an arc that rises from the map and bows a little.</summary>
public static class ArrowPath
{
    public const int RESOLUTION = 20;

    private const float OFFSET_START = 25, OFFSET_END = 45, OFFSET_Y = 10, HEIGHT = 30, LOWEST = 10, FAR = 60000, BOW = 0.13f, WIDEST_BOW = 42;

    public static float GetArcHeight(Vector3 pointA, Vector3 pointB) =>
        Math.Clamp(HEIGHT * MathF.Min(1, Vector3.DistanceSquared(pointA, pointB) / FAR), LOWEST, HEIGHT);

    /// <summary>The part of the arc that begins at the source, or, inverted, the part that ends at the target.</summary>
    /// <returns>False when there is no way between the two points.</returns>
    public static bool CalculateArcArray(Span<Vector3> points, Vector3 pointA, Vector3 pointB, float arcHeight, Vector3 up, float alpha,
        bool inverted)
    {
        Vector3 way = pointB - pointA, direction = Space.Normalize(way);
        if (direction == Vector3.Zero)
            return false;

        // Between close neighbours the gaps shrink with the way, so that there is still an arrow between them.
        float length = way.Length(), gaps = MathF.Min(1, length / (3 * (OFFSET_START + OFFSET_END)));
        Vector3 start = pointA + direction * OFFSET_START * gaps - Vector3.UnitZ * OFFSET_Y;
        float whole = length - (OFFSET_START + OFFSET_END) * gaps, from = inverted ? 1 - alpha : 0;
        Vector3 top = up * arcHeight + SideOf(way) * MathF.Min(whole * BOW, WIDEST_BOW);
        for (int i = 0; i < points.Length; i++)
        {
            float share = from + alpha * i / (points.Length - 1);
            points[i] = start + direction * whole * share + top * 4 * share * (1 - share);
        }

        return true;
    }

    /// <summary>The side to which arcs bow: the upper one.</summary>
    public static Vector3 SideOf(Vector3 way)
    {
        Vector3 direction = Space.Normalize(way with { Z = 0 });
        return direction.X < 0 ? new Vector3(direction.Y, -direction.X, 0) : new Vector3(-direction.Y, direction.X, 0);
    }
}
