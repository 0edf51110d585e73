using System.Numerics;

namespace EmberAndOath.Engine;

/// <summary>Cuts the surface within an outline into triangles.</summary>
public static class Triangulation
{
    /// <summary>
    /// How many comparisons each corner of an outline may cost on average. The coasts of our maps need up to 200. Without a limit, an outline
    /// of 8,000 corners could take half a minute.
    /// </summary>
    private const long MOST_COMPARISONS = 2000;

    /// <summary>Cuts off one ear after the other. The outline may run either way round, but not cross itself.</summary>
    public static ushort[] OfOutline(ReadOnlySpan<Vector2> outline)
    {
        int count = outline.Length;
        if (count < 3)
            return [];

        // A ring of the corners that are left.
        var next = new int[count];
        var previous = new int[count];
        float area = 0;
        for (int i = 0; i < count; i++)
        {
            next[i] = (i + 1) % count;
            previous[next[i]] = i;
            area += MeshCoords.Cross(outline[i], outline[next[i]]);
        }

        var triangles = new List<ushort>((count - 2) * 3);
        int turn = area < 0 ? -1 : 1, at = 0, left = count;
        long comparisons = count * MOST_COMPARISONS;
        for (int misses = 0; left > 2; at = next[at])
        {
            int before = previous[at], after = next[at];
            // In a broken outline no ear may be left; then any corner goes, so that the rest still gets its surface. So it does when the
            // search has taken too long.
            if (misses <= left && comparisons > 0 && !IsEar(outline, next, before, at, after, turn, ref comparisons))
            {
                misses++;
                continue;
            }

            triangles.AddRange([(ushort)before, (ushort)at, (ushort)after]);
            next[before] = after;
            previous[after] = before;
            left--;
            misses = 0;
        }

        return [.. triangles];
    }

    public static bool IsInside(Vector2 point, Vector2 a, Vector2 b, Vector2 c)
    {
        float ab = MeshCoords.Cross(b - a, point - a), bc = MeshCoords.Cross(c - b, point - b), ca = MeshCoords.Cross(a - c, point - c);
        return ab >= 0 && bc >= 0 && ca >= 0 || ab <= 0 && bc <= 0 && ca <= 0;
    }

    private static bool IsEar(ReadOnlySpan<Vector2> outline, int[] next, int before, int at, int after, int turn, ref long comparisons)
    {
        comparisons--;
        Vector2 a = outline[before], b = outline[at], c = outline[after];
        if (MeshCoords.Cross(b - a, c - b) * turn <= 0)
            return false;

        for (int i = next[after]; i != before; i = next[i])
        {
            comparisons--;
            Vector2 other = outline[i];
            if (other != a && other != b && other != c && IsInside(other, a, b, c))
                return false;
        }

        return true;
    }
}
