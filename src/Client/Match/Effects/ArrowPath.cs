using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>What an arrow keeps clear around the troops at both of its ends, and to which side it bows. In units of the map.</summary>
/// <param name="Start">From the middle of the troops; 0 if none stand there.</param>
/// <param name="Least">As long as it must be to be seen. Where there is less between the troops, it leaps over from their sides.</param>
/// <param name="IsFlipped">It bows to the lower side.</param>
public readonly record struct ArrowRoom(float Start, float End, float Least, bool IsFlipped);

/// <summary>The way of an arrow from troops to troops: an arc that rises from the map and bows to one side.</summary>
public static class ArrowPath
{
    public const int RESOLUTION = 20;

    private const float OFFSET_START = 25, OFFSET_END = 45, OFFSET_Y = 10, HEIGHT = 30, LOWEST = 10, FAR = 60000;

    // By how much it turns away from the straight way at both ends, and how far it keeps that direction, as a share of the way.
    private static readonly (float Angle, float Along) BOW = (float.DegreesToRadians(17), 0.36f), LEAP = (float.DegreesToRadians(70), 0.7f);

    /// <summary>What a figure takes to each side of straight up.</summary>
    private static readonly float FIGURE = float.DegreesToRadians(36);

    public static float GetArcHeight(Vector3 pointA, Vector3 pointB) =>
        Math.Clamp(HEIGHT * MathF.Min(1, Vector3.DistanceSquared(pointA, pointB) / FAR), LOWEST, HEIGHT);

    /// <summary>The part of the arc that begins at the source, or, inverted, the part that ends at the target.</summary>
    /// <returns>False when there is no way between the two points.</returns>
    public static bool CalculateArcArray(Span<Vector3> points, Vector3 pointA, Vector3 pointB, float arcHeight, Vector3 up, float alpha,
        bool inverted, ArrowRoom room = default)
    {
        Vector3 way = pointB - pointA, direction = Space.Normalize(way);
        if (direction == Vector3.Zero)
            return false;

        // Between close neighbours the gaps shrink with the way, so that there is still an arrow between them.
        float length = way.Length(), gaps = MathF.Min(1, length / (3 * (OFFSET_START + OFFSET_END)));
        float before = MathF.Max(OFFSET_START * gaps, room.Start), after = MathF.Max(OFFSET_END * gaps, room.End);
        float missing = before + after + room.Least - length, leap = missing <= 0 ? 0 : MathF.Min(1, missing / room.Least);

        // It leaves the troops straight away from their middle, and arrives straight towards the other ones'.
        Vector3 side = room.IsFlipped ? -SideOf(way) : SideOf(way);
        Vector3 leave = Turn(direction, side, leap, room.Start), arrive = Turn(-direction, side, leap, room.End);
        Vector3 start = pointA + leave * before - Vector3.UnitZ * OFFSET_Y, end = pointB + arrive * after - Vector3.UnitZ * OFFSET_Y;
        float along = Vector3.Distance(start, end) * float.Lerp(BOW.Along, LEAP.Along, leap), from = inverted ? 1 - alpha : 0;
        Vector3 afterStart = start + leave * along, beforeEnd = end + arrive * along;
        for (int i = 0; i < points.Length; i++)
        {
            float share = from + alpha * i / (points.Length - 1), rest = 1 - share;
            points[i] = rest * rest * rest * start + 3 * rest * rest * share * afterStart + 3 * rest * share * share * beforeEnd
                + share * share * share * end + up * arcHeight * 4 * share * rest;
        }

        return true;
    }

    /// <summary>The side to which arcs bow: the upper one.</summary>
    public static Vector3 SideOf(Vector3 way)
    {
        Vector3 direction = Space.Normalize(way with { Z = 0 });
        return direction.X < 0 ? new Vector3(direction.Y, -direction.X, 0) : new Vector3(-direction.Y, direction.X, 0);
    }

    // Where it leaves the troops, or arrives: not through their figure, which stands above them.
    private static Vector3 Turn(Vector3 direction, Vector3 side, float leap, float clear)
    {
        if (clear == 0)
            return direction;

        float angle = float.Lerp(BOW.Angle, LEAP.Angle, leap);
        Vector3 turned = direction * MathF.Cos(angle) + side * MathF.Sin(angle);
        if (turned.Y < MathF.Cos(FIGURE))
            return turned;

        bool isUpright = MathF.Abs(side.X) > 0.5f;
        return new Vector3(MathF.CopySign(MathF.Sin(FIGURE), isUpright ? side.X : turned.X), MathF.Cos(FIGURE), 0);
    }
}
