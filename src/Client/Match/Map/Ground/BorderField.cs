using System.Numerics;
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>
/// How far each place of a map is from the nearest border or coast, and on which side of it. Waterlines, shaded edges and open
/// water all follow from it, and it is read between its cells, so it can be coarse.
/// </summary>
internal sealed class BorderField
{
    private const float UNKNOWN = 1e6f, SAMPLE = 0.5f;

    private static readonly Vector2 FROM_LIGHT = Vector2.Normalize(new Vector2(0.45f, -1));

    private readonly float cell;
    private readonly int width, height;

    /// <summary>Distance and shade for each cell. Until they are known it holds the nearest point: a second array would be 24 MB more.</summary>
    private readonly Vector2[] cells;

    /// <param name="outlines">Of all territories.</param>
    /// <param name="area">What to measure.</param>
    /// <param name="cell">Its size in units of the map. Only within it the distances are inexact.</param>
    public BorderField(IReadOnlyList<Vector2[]> outlines, SKRect area, float cell)
    {
        Area = area;
        this.cell = cell;
        width = (int)MathF.Ceiling(area.Width / cell) + 1;
        height = (int)MathF.Ceiling(area.Height / cell) + 1;
        cells = new Vector2[width * height];
        Array.Fill(cells, new Vector2(UNKNOWN));
        foreach (Vector2[] outline in outlines)
            Mark(outline);
        Spread();
        Parallel.For(0, height, y =>
        {
            for (int x = 0; x < width; x++)
            {
                Vector2 away = new Vector2(x, y) - cells[y * width + x];
                cells[y * width + x] = new Vector2(away.Length() * cell, Vector2.Dot(Space.Normalize(away), FROM_LIGHT));
            }
        });
    }

    public SKRect Area { get; }

    public float DistanceAt(float mapX, float mapY) => At(mapX, mapY).Distance;

    /// <summary>The shade is 1 on the side of the border that lies away from the light, at the upper left, and -1 on the other.</summary>
    public (float Distance, float Shade) At(float mapX, float mapY)
    {
        float x = Math.Clamp((mapX - Area.Left) / cell, 0, width - 1.001f), y = Math.Clamp((mapY - Area.Top) / cell, 0, height - 1.001f);
        int column = (int)x, row = (int)y, at = row * width + column;
        float right = x - column, up = y - row;
        Vector2 between = (cells[at] * (1 - right) + cells[at + 1] * right) * (1 - up)
            + (cells[at + width] * (1 - right) + cells[at + width + 1] * right) * up;
        return (between.X, between.Y);
    }

    private void Mark(Vector2[] outline)
    {
        var origin = new Vector2(Area.Left, Area.Top);
        for (int i = 0; i < outline.Length; i++)
        {
            Vector2 from = (outline[i] - origin) / cell, to = (outline[(i + 1) % outline.Length] - origin) / cell;
            int steps = (int)(Vector2.Distance(from, to) / SAMPLE) + 1;
            for (int step = 0; step < steps; step++)
            {
                Vector2 point = Vector2.Lerp(from, to, (float)step / steps);
                int column = (int)point.X, row = (int)point.Y;
                for (int corner = 0; corner < 4; corner++)
                    Offer(column + corner % 2, row + corner / 2, point);
            }
        }
    }

    // Two sweeps hand the nearest point on from cell to cell.
    private void Spread()
    {
        for (int y = 0; y < height; y++)
        {
            for (int x = 0; x < width; x++)
            {
                Take(x, y, -1, 0);
                Take(x, y, 0, -1);
                Take(x, y, -1, -1);
                Take(x, y, 1, -1);
            }

            for (int x = width - 1; x >= 0; x--)
                Take(x, y, 1, 0);
        }

        for (int y = height - 1; y >= 0; y--)
        {
            for (int x = width - 1; x >= 0; x--)
            {
                Take(x, y, 1, 0);
                Take(x, y, 0, 1);
                Take(x, y, 1, 1);
                Take(x, y, -1, 1);
            }

            for (int x = 0; x < width; x++)
                Take(x, y, -1, 0);
        }

        void Take(int x, int y, int right, int up)
        {
            int otherX = x + right, otherY = y + up;
            if ((uint)otherX < (uint)width && (uint)otherY < (uint)height)
                Offer(x, y, cells[otherY * width + otherX]);
        }
    }

    private void Offer(int x, int y, Vector2 point)
    {
        if ((uint)x >= (uint)width || (uint)y >= (uint)height)
            return;

        ref Vector2 best = ref cells[y * width + x];
        var here = new Vector2(x, y);
        if (Vector2.DistanceSquared(point, here) < Vector2.DistanceSquared(best, here))
            best = point;
    }
}
