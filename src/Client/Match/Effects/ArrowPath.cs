using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>The space that an arrow leaves around the chips at its ends, and the side to which it curves. In units of the map.</summary>
/// <param name="Start">The distance from the middle of the first chip; 0 if there is none.</param>
/// <param name="End">The distance from the middle of the second chip; 0 if there is none.</param>
/// <param name="Least">The shortest length. If there is less space between the chips, the arrow is straight and begins on the first chip.</param>
/// <param name="IsFlipped">The arrow curves downwards instead of upwards.</param>
public readonly record struct ArrowRoom(float Start, float End, float Least, bool IsFlipped)
{
    /// <summary>Whether chips at this distance leave less space than the shortest arrow needs.</summary>
    public bool IsTight(float distance) => distance < Start + Least + End;
}

/// <summary>Calculates the path of an arrow between two chips: an arc that rises from the map and curves to one side.</summary>
public static class ArrowPath
{
    public const int RESOLUTION = 20;

    private const float OFFSET_START = 25, OFFSET_END = 45, OFFSET_Y = 10, HEIGHT = 30, LOWEST = 10, FAR = 60000;

    /// <summary>The distance of the Bézier curve's control points from its ends, as a share of the length.</summary>
    private const float ALONG = 0.36f;

    // How far a short arrow may reach onto the chips, as shares of their distances: up to the number of the first one, and only onto the rim
    // of the second one. Where chips overlap, the arrow still takes a part of the way.
    private const float NUMBER = 0.5f, TOUCHING = 0.75f, MOST_GAPS = 0.7f;

    /// <summary>The angle between the arc and the straight line at both ends.</summary>
    private static readonly float BOW = float.DegreesToRadians(17);

    /// <summary>A figure covers this angle to each side of the vertical above its chip.</summary>
    private static readonly float FIGURE = float.DegreesToRadians(36);

    public static float GetArcHeight(Vector3 pointA, Vector3 pointB) =>
        Math.Clamp(HEIGHT * MathF.Min(1, Vector3.DistanceSquared(pointA, pointB) / FAR), LOWEST, HEIGHT);

    /// <summary>Calculates the first part of the arc, or the last one if inverted.</summary>
    /// <param name="alpha">The size of the part, as a share of the arc.</param>
    /// <returns>False if both points are the same.</returns>
    public static bool CalculateArcArray(Span<Vector3> points, Vector3 pointA, Vector3 pointB, float arcHeight, Vector3 up, float alpha,
        bool inverted, ArrowRoom room = default)
    {
        Vector3 way = pointB - pointA, direction = Space.Normalize(way);
        if (direction == Vector3.Zero)
            return false;

        // Between close neighbours the gaps are smaller, so that there is room for the arrow.
        float length = way.Length(), gaps = MathF.Min(1, length / (3 * (OFFSET_START + OFFSET_END)));
        float before = MathF.Max(OFFSET_START * gaps, room.Start), after = MathF.Max(OFFSET_END * gaps, room.End);

        // At both ends the arc points to the middle of the chip.
        Vector3 side = room.IsFlipped ? -SideOf(way) : SideOf(way), leave = direction, arrive = -direction;
        if (room.IsTight(length))
        {
            after = MathF.Max(length - before - room.Least, after * TOUCHING);
            before = MathF.Max(length - after - room.Least, before * NUMBER);
            float fit = MathF.Min(1, MOST_GAPS * length / (before + after));
            before *= fit;
            after *= fit;
        }
        else
        {
            leave = Turn(direction, side, room.Start);
            arrive = Turn(-direction, side, room.End);
        }

        Vector3 start = pointA + leave * before - Vector3.UnitZ * OFFSET_Y, end = pointB + arrive * after - Vector3.UnitZ * OFFSET_Y;
        float along = Vector3.Distance(start, end) * ALONG, from = inverted ? 1 - alpha : 0;
        Vector3 afterStart = start + leave * along, beforeEnd = end + arrive * along;
        for (int i = 0; i < points.Length; i++)
        {
            float share = from + alpha * i / (points.Length - 1), rest = 1 - share;
            points[i] = rest * rest * rest * start + 3 * rest * rest * share * afterStart + 3 * rest * share * share * beforeEnd
                + share * share * share * end + up * arcHeight * 4 * share * rest;
        }

        return true;
    }

    /// <summary>The direction in which arcs curve: at a right angle to the way, and upwards.</summary>
    public static Vector3 SideOf(Vector3 way)
    {
        Vector3 direction = Space.Normalize(way with { Z = 0 });
        return direction.X < 0 ? new Vector3(direction.Y, -direction.X, 0) : new Vector3(-direction.Y, direction.X, 0);
    }

    // The direction from a chip to the end of the arrow. It avoids the figure, which stands above the chip.
    private static Vector3 Turn(Vector3 direction, Vector3 side, float clear)
    {
        if (clear == 0)
            return direction;

        Vector3 turned = direction * MathF.Cos(BOW) + side * MathF.Sin(BOW);
        if (turned.Y < MathF.Cos(FIGURE))
            return turned;

        bool isUpright = MathF.Abs(side.X) > 0.5f;
        return new Vector3(MathF.CopySign(MathF.Sin(FIGURE), isUpright ? side.X : turned.X), MathF.Cos(FIGURE), 0);
    }
}
