using System.Numerics;
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>
/// Finds the nearest position of the camera from which the whole map is visible and no panel covers a chip. Panels may cover other land,
/// so the map is shown much larger than if it had to fit between them.
/// </summary>
internal sealed class WholeMapPlace(CameraView view)
{
    /// <summary>The factor between two distances that are tried, and the number of rows that are tried at each distance.</summary>
    private const float STEP = 1.006f, ROWS = 40;

    /// <summary>If the map would get smaller than this share of the window, the largest panel is ignored and may cover chips.</summary>
    private const float LEAST = 0.38f;

    /// <summary>The space between the land and the upper and lower edge, as a share of the window's height.</summary>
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

        if (view.Panels.Count == 0)   // the camera draws into a picture that has no size yet
            return new Vector3(view.Land.MidX, view.Land.MidY, CameraRoom.MAX_ZOOM_DISTANCE);

        SKRect[] smallerPanels = [.. view.Panels.OrderBy(panel => panel.Width * panel.Height).SkipLast(1)];
        return new WholeMapPlace(view with { Panels = smallerPanels }).Find();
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
            float y = float.Lerp(lowest, highest, row / ROWS);
            float reach = sight.GetHalfWidth(view.Land.Top - y) - view.Land.Width / 2;
            if (FindFree(y, middle.X, reach) is { } x && (best is null || IsNearer(new Vector2(x, y), best.Value)))
                best = new Vector2(x, y);
        }

        return best;

        bool IsNearer(Vector2 place, Vector2 other) => Vector2.DistanceSquared(place, middle) < Vector2.DistanceSquared(other, middle);
    }

    // Collects the areas in which the camera must not be, because a panel would cover a chip.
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

    /// <returns>The free X in this row that is nearest to the middle; null if none is within reach.</returns>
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
