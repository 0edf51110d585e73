using System.Numerics;
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>
/// Finds the nearest place from which all land is in the window and no panel covers a chip. Panels may cover land: so the map
/// gets much larger than in the room between them.
/// </summary>
internal sealed class WholeMapPlace(CameraView view)
{
    /// <summary>How finely it looks for a distance and, at each, for a height.</summary>
    private const float STEP = 1.006f, ROWS = 40;

    /// <summary>Rather than make the map smaller than this share of the window, the largest panel may cover chips.</summary>
    private const float LEAST = 0.38f;

    /// <summary>The share of the window's height that land keeps from the upper and the lower edge.</summary>
    private const float MARGIN = 0.012f;

    private readonly List<SKRect> blocked = [];

    public Vector3 Find()
    {
        float nearest = MathF.Max(view.Land.Width / view.Aspect, view.Land.Height) / 2 / view.Slope * 0.9f;
        for (float distance = nearest; distance < nearest / LEAST; distance *= STEP)
        {
            if (FindAt(distance) is { } place)
                return new Vector3(place, -distance);
        }

        if (view.Panels.Count == 0)   // it draws into a picture that has no size yet
            return new Vector3(view.Land.MidX, view.Land.MidY, CameraRoom.MAX_ZOOM_DISTANCE);

        return new WholeMapPlace(view with { Panels = [.. view.Panels.OrderBy(panel => panel.Width * panel.Height).SkipLast(1)] }).Find();
    }

    private Vector2? FindAt(float distance)
    {
        MapSight sight = view.LookFrom(distance, CameraRoom.NEW_STYLE_CAM_ROTATION);
        float lowest = view.Land.Bottom - sight.GetUp(1 - MARGIN), highest = view.Land.Top - sight.GetUp(MARGIN);
        if (lowest > highest)
            return null;

        FindBlocked(sight, lowest, highest);
        var middle = new Vector2(view.Land.MidX, (lowest + highest) / 2);
        Vector2? best = null;
        for (int row = 0; row <= ROWS; row++)
        {
            float y = float.Lerp(lowest, highest, row / ROWS), reach = sight.GetHalfWidth(view.Land.Top - y) - view.Land.Width / 2;
            if (FindFree(y, middle.X, reach) is { } x && (best is null || IsNearer(new Vector2(x, y), best.Value)))
                best = new Vector2(x, y);
        }

        return best;

        bool IsNearer(Vector2 place, Vector2 other) => Vector2.DistanceSquared(place, middle) < Vector2.DistanceSquared(other, middle);
    }

    // The places of the camera from which a panel covers a chip.
    private void FindBlocked(MapSight sight, float lowest, float highest)
    {
        blocked.Clear();
        foreach (SKRect panel in view.Panels)
        {
            SKRect behind = sight.GetLandBehind(new SKRect(panel.Left - view.Chip.Right, panel.Top - view.Chip.Bottom,
                panel.Right - view.Chip.Left, panel.Bottom - view.Chip.Top));
            foreach (Vector2 chip in view.Chips)
            {
                var places = new SKRect(chip.X - behind.Right, chip.Y - behind.Bottom, chip.X - behind.Left, chip.Y - behind.Top);
                if (places.Top < highest && places.Bottom > lowest)
                    blocked.Add(places);
            }
        }
    }

    /// <returns>The free place in this row that is nearest to the middle; none if there is none so near.</returns>
    private float? FindFree(float y, float middle, float reach)
    {
        float east = middle, west = middle;
        while (east <= middle + reach && FindBlock(east, y) is { } block)
            east = block.Right;
        while (west >= middle - reach && FindBlock(west, y) is { } block)
            west = block.Left;

        float nearest = east - middle < middle - west ? east : west;
        return MathF.Abs(nearest - middle) <= reach ? nearest : null;
    }

    private SKRect? FindBlock(float x, float y)
    {
        foreach (SKRect block in blocked)
        {
            if (x > block.Left && x < block.Right && y > block.Top && y < block.Bottom)
                return block;
        }

        return null;
    }
}
