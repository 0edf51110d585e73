using System.Numerics;
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>
/// A distance field: for each cell of a grid over the map, the distance to the nearest border or coast, and on which side of it the
/// cell lies. Values between cells are interpolated, so the grid can be coarse.
/// </summary>
internal sealed class BorderField
{
    private const float UNKNOWN = 1e6f, SAMPLE = 0.5f;

    private static readonly Vector2 FROM_LIGHT = Vector2.Normalize(new Vector2(0.45f, -1));

    private readonly float cell;
    private readonly int width, height;

    /// <summary>
    /// Distance and shade of each cell. While they are computed, it holds the nearest border point of each cell instead, since a second
    /// array would take another 24 MB.
    /// </summary>
    private readonly Vector2[] cells;

    /// <param name="outlines">The outlines of all territories.</param>
    /// <param name="area">The part of the map that the grid covers.</param>
    /// <param name="cell">The size of a cell in units of the map.</param>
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

    /// <summary>Light comes from the upper left. The shade is 1 on the side of the border that faces away from it, and -1 on the other.</summary>
    public (float Distance, float Shade) At(float mapX, float mapY)
    {
        float x = Math.Clamp((mapX - Area.Left) / cell, 0, width - 1.001f);
        float y = Math.Clamp((mapY - Area.Top) / cell, 0, height - 1.001f);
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

    // A sequential distance transform: two sweeps over all rows pass the nearest border point on from cell to cell.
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
