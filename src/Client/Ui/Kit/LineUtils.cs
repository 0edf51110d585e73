/*
 * Intersects two lines, each given by two points, with cross products of their directions.
 */
using System.Numerics;

namespace EmberAndOath.Client;

public static class LineUtils
{
    /// <summary>The point where two infinite lines cross. Parallel lines give the origin.</summary>
    public static Vector2 CalculateIntersection(Vector2 lineA1, Vector2 lineA2, Vector2 lineB1, Vector2 lineB2)
    {
        Vector2 a = lineA2 - lineA1, b = lineB2 - lineB1;
        float d = a.X * b.Y - a.Y * b.X;
        if (MathF.Abs(d) < float.Epsilon)
        {
            Log.Info("Lines are parallel or coincident.");
            return Vector2.Zero;
        }
        Vector2 between = lineB1 - lineA1;
        // For (0, 0) to (2, 0) and (1, -1) to (1, 1), d is 4, the factor 2 / 4 and the result (1,
        // 0).
        return lineA1 + (between.X * b.Y - between.Y * b.X) / d * a;
    }
}
