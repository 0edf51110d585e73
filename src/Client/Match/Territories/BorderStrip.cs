/*
 * Turns a closed outline into a mesh of quads, one for each edge. Build thins the outline, finds
 * its direction from the sign of Area and pairs each corner with a second one that Inwards
 * offsets. Outer corners fill the first half of the vertex arrays and inner ones the second, so
 * corner i belongs to count + i.
 */
using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>A strip along the inside of an outline, bright at the border (u = 0) and ending in nothing (u = 1).</summary>
internal static class BorderStrip
{
    public const float BORDER_WIDTH = 8;

    private const float LONGEST_MITRE = 10.4f, NEAREST = 2.5f;

    public static Mesh Build(IReadOnlyList<Vector2> outline)
    {
        Vector2[] corners = Thin(outline);
        int count = corners.Length;
        // Inwards lies to the left of an outline that runs counter-clockwise.
        float side = Area(corners) > 0 ? 1 : -1;
        // Indices are 16 bits wide, so at most 32768 corners fit.
        var positions = new Vector3[2 * count];
        var coords = new Vector2[2 * count];
        var triangles = new ushort[6 * count];
        for (int i = 0; i < count; i++)
        {
            // The modulo joins the last corner to the first, so the outline need not repeat its
            // start.
            int next = (i + 1) % count;
            Vector2 before = corners[(i + count - 1) % count], here = corners[i];
            positions[i] = new Vector3(here, 0);
            positions[count + i] = new Vector3(here + side * Inwards(before, here, corners[next]), 0);
            coords[count + i] = Vector2.UnitX;
            int at = 6 * i;
            foreach (int corner in (ReadOnlySpan<int>)[i, next, count + i, next, count + next, count + i])
                triangles[at++] = (ushort)corner;
        }

        return new Mesh { Positions = positions, TexCoords = coords, Triangles = triangles };
    }

    /// <summary>
    /// The offset to the left of the path; Build flips it for clockwise outlines.
    /// </summary>
    private static Vector2 Inwards(Vector2 before, Vector2 here, Vector2 after)
    {
        Vector2 into = Space.Normalize(here - before), outOf = Space.Normalize(after - here);
        Vector2 left = Space.Normalize(new Vector2(-into.Y - outOf.Y, into.X + outOf.X));
        float along = Vector2.Dot(left, new Vector2(-into.Y, into.X));
        // Dividing by the cosine of half the turn keeps the strip equally wide. A straight run
        // gives 8; a right angle would give 8 / 0.707 = 11.3 and is cut to 10.4, which stops
        // spikes at sharp corners.
        return left * MathF.Min(BORDER_WIDTH / MathF.Max(along, 0.01f), LONGEST_MITRE);
    }

    private static Vector2[] Thin(IReadOnlyList<Vector2> outline)
    {
        var kept = new List<Vector2>();
        foreach (Vector2 point in outline)
        {
            // Measured from the last kept point, so a run of tiny steps still adds up to a new
            // corner.
            if (kept.Count == 0 || Vector2.DistanceSquared(kept[^1], point) > NEAREST * NEAREST)
                kept.Add(point);
        }

        // Fewer than three corners enclose nothing, so a tiny outline stays whole.
        return kept.Count >= 3 ? [.. kept] : [.. outline];
    }

    /// <summary>
    /// Twice the signed area, of which only the sign matters: the square (0,0), (1,0), (1,1), (0,1)
    /// gives 2, and the reverse order -2.
    /// </summary>
    private static float Area(Vector2[] corners)
    {
        float area = 0;
        for (int i = 0; i < corners.Length; i++)
        {
            Vector2 here = corners[i], next = corners[(i + 1) % corners.Length];
            area += here.X * next.Y - next.X * here.Y;
        }

        return area;
    }
}
