using System.Numerics;
using SkiaSharp;

namespace EmberAndOath.Engine;

/// <summary>
/// A strip along a line of points whose edges fade out, which looks smoother than a stroked path and costs a twentieth of
/// it. It can be filled anew for each drawing; the arrays stay.
/// </summary>
internal sealed class Ribbon
{
    private const int ACROSS = 4;

    private readonly SKPoint[] places, coords;
    private readonly SKColor[] colors;
    private readonly ushort[] triangles;

    /// <summary>Makes room for strips of so many points each, one after the other.</summary>
    public Ribbon(params ReadOnlySpan<int> lengths)
    {
        int points = 0, pieces = 0;
        foreach (int length in lengths)
        {
            points += length;
            pieces += Math.Max(length - 1, 0);
        }

        places = new SKPoint[points * ACROSS];
        coords = new SKPoint[points * ACROSS];
        colors = new SKColor[points * ACROSS];
        triangles = new ushort[pieces * (ACROSS - 1) * 6];
        int index = 0, first = 0;
        foreach (int length in lengths)
        {
            for (int point = first; point + 1 < first + length; point++)
                index = Connect(point, index);
            first += length;
        }
    }

    /// <summary>Sets a point and the direction across the line there, as <see cref="Side"/> returns it.</summary>
    public void Set(int point, Vector2 place, Vector2 side, float halfWidth, float softness, SKColor color, float along)
    {
        SKColor clear = color.WithAlpha(0);
        int at = point * ACROSS;
        Corner(at, halfWidth + softness, clear, 0);
        Corner(at + 1, halfWidth, color, 0);
        Corner(at + 2, -halfWidth, color, 1);
        Corner(at + 3, -halfWidth - softness, clear, 1);

        void Corner(int index, float distance, SKColor shade, float across)
        {
            places[index] = new SKPoint(place.X + side.X * distance, place.Y + side.Y * distance);
            coords[index] = new SKPoint(along, across);
            colors[index] = shade;
        }
    }

    public void Draw(SKCanvas canvas, SKPaint paint)
    {
        using SKVertices vertices = Freeze();
        canvas.DrawVertices(vertices, SKBlendMode.Modulate, paint);
    }

    public SKVertices Freeze() => SKVertices.CreateCopy(SKVertexMode.Triangles, places, coords, colors, triangles);

    /// <summary>The direction across a line at a point, lengthened so that the strip keeps its width in the bend.</summary>
    public static Vector2 Side(Vector2 before, Vector2 at, Vector2 after)
    {
        Vector2 into = Space.Normalize(at - before), outOf = Space.Normalize(after - at);
        if (into == Vector2.Zero)
            into = outOf;
        if (outOf == Vector2.Zero)
            outOf = into;

        Vector2 along = Space.Normalize(into + outOf);
        if (along == Vector2.Zero)
            along = into;
        const float SHARPEST = 0.5f;   // beyond that the bend is cut off
        float length = 1 / MathF.Max(Vector2.Dot(along, into), SHARPEST);
        return new Vector2(-along.Y, along.X) * length;
    }

    private int Connect(int point, int index)
    {
        for (int column = 0; column + 1 < ACROSS; column++)
        {
            int a = point * ACROSS + column, b = a + ACROSS;
            foreach (int corner in (ReadOnlySpan<int>)[a, b, a + 1, a + 1, b, b + 1])
                triangles[index++] = (ushort)corner;
        }

        return index;
    }
}
