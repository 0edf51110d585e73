using System.Numerics;
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>
/// The limits of the camera. Fully zoomed out it is fixed where it shows the whole map. The further it zooms in, the further it may move
/// from there. Fully zoomed in, it can move all land out from under the panels.
/// </summary>
public sealed class CameraRoom
{
    public const float MAX_ZOOM_DISTANCE = 433;
    public const float NEW_STYLE_CAM_ROTATION = 5, NEW_STYLE_CAM_ROTATION_ZOOM_IN = 15;

    private const float BACKWARDS = 25;

    private const float WORLD_MAP_ZOOM_RANGE = 510, WORLD_MAP_AVG_SIZE = 1330;

    /// <summary>The camera's Z when it is fully zoomed out, and fully zoomed in.</summary>
    public readonly float minZ, maxZ = -MAX_ZOOM_DISTANCE;

    /// <summary>The position from which the whole map is visible.</summary>
    public readonly Vector3 resetPosition;

    public readonly float mapZoomFactor, mapScrollFactor;

    // The limits of X and Y when the camera is fully zoomed in.
    private readonly SKRect reachAtMaxZoom;

    // The height of what the camera sees at the distance 1.
    private readonly float seen;

    private readonly CameraView view;

    public CameraRoom(CameraView view)
    {
        this.view = view;
        Vector3 whole = new WholeMapPlace(view).Find();
        minZ = MathF.Min(whole.Z, maxZ - 1);
        resetPosition = whole with { Z = minZ };
        mapZoomFactor = MathF.Abs(maxZ - minZ) / WORLD_MAP_ZOOM_RANGE;
        mapScrollFactor = (view.Land.Width / view.Aspect + view.Land.Height) / 4 / view.Slope / WORLD_MAP_AVG_SIZE;
        reachAtMaxZoom = FindReach(view);
        seen = 2 * view.Slope;
    }

    /// <summary>0 fully zoomed out, 1 fully zoomed in.</summary>
    public float CalculateNormalizedZoomFactor(float z) => (z - minZ) / (maxZ - minZ);

    public float CalculateZForNormalizedZoom(float zoom) => minZ + (maxZ - minZ) * zoom;

    /// <summary>
    /// The share of the window's height that the open troop wheel covers; 0 while it is closed. The camera may move further south by this,
    /// so that the wheel doesn't cover the south of the map.
    /// </summary>
    public float OpenWheel { get; set; }

    public Vector3 RestrictedPosition(Vector3 place)
    {
        float z = Math.Clamp(place.Z, minZ, maxZ), zoom = CalculateNormalizedZoomFactor(z);
        float south = float.Lerp(resetPosition.Y, reachAtMaxZoom.Top, zoom) + OpenWheel * seen * z * (1 - zoom);
        return new Vector3(
            Math.Clamp(place.X, float.Lerp(resetPosition.X, reachAtMaxZoom.Left, zoom), float.Lerp(resetPosition.X, reachAtMaxZoom.Right, zoom)),
            Math.Clamp(place.Y, south, float.Lerp(resetPosition.Y, reachAtMaxZoom.Bottom, zoom)), z);
    }

    /// <summary>Whether the middle of a chip is in the window and under no panel, seen from this position.</summary>
    public bool IsInSight(Vector3 place, Vector3 chip)
    {
        Vector2 seen = LookFrom(place.Z).Find(chip.X - place.X, chip.Y - place.Y);
        return new SKRect(0, 0, 1, 1).Contains(seen.X, seen.Y) && !view.Panels.Any(panel => panel.Contains(seen.X, seen.Y));
    }

    /// <summary>The nearest position from which no panel covers the land. Zooms out if there isn't enough room between the panels.</summary>
    public Vector3 BringIntoSight(Vector3 place, SKRect land)
    {
        SKRect seen = FindFreeLand(place.Z);
        while (place.Z > minZ && (seen.Width < land.Width || seen.Height < land.Height))
        {
            place.Z = MathF.Max(place.Z - BACKWARDS, minZ);
            seen = FindFreeLand(place.Z);
        }

        return RestrictedPosition(new Vector3(
            Between(land.Right - seen.Right, place.X, land.Left - seen.Left),
            Between(land.Bottom - seen.Bottom, place.Y, land.Top - seen.Top), place.Z));

        static float Between(float low, float wish, float high) => low > high ? (low + high) / 2 : Math.Clamp(wish, low, high);
    }

    // What is visible between the panels, relative to the camera's X and Y.
    private SKRect FindFreeLand(float z)
    {
        MapSight sight = LookFrom(z);
        SKRect free = FindFreeMiddle(view);
        float south = sight.GetUp(free.Top);
        return new SKRect(sight.GetAside(free.Left, south), south, sight.GetAside(free.Right, south), sight.GetUp(free.Bottom));
    }

    private MapSight LookFrom(float z) => view.LookFrom(-z,
        float.Lerp(NEW_STYLE_CAM_ROTATION, NEW_STYLE_CAM_ROTATION_ZOOM_IN, Math.Clamp(CalculateNormalizedZoomFactor(z), 0, 1)));

    // Far enough that each edge of the map can be moved to the inner edge of the panels on that side.
    private SKRect FindReach(CameraView view)
    {
        MapSight sight = view.LookFrom(MAX_ZOOM_DISTANCE, NEW_STYLE_CAM_ROTATION_ZOOM_IN);
        SKRect free = FindFreeMiddle(view);
        float middle = sight.GetUp(0.5f);
        float west = view.Land.Left - sight.GetAside(free.Left, middle), east = view.Land.Right - sight.GetAside(free.Right, middle);
        float south = view.Land.Top - sight.GetUp(free.Top), north = view.Land.Bottom - sight.GetUp(free.Bottom);
        return new SKRect(MathF.Min(west, resetPosition.X), MathF.Min(south, resetPosition.Y),
            MathF.Max(east, resetPosition.X), MathF.Max(north, resetPosition.Y));
    }

    // The part of the window that is free of panels. Each panel narrows it from one side only: the one where it takes the least.
    private static SKRect FindFreeMiddle(CameraView view)
    {
        var free = new SKRect(0, view.Wheel, 1, 1);
        foreach (SKRect panel in view.Panels)
        {
            float fromSide = MathF.Min(panel.Right, 1 - panel.Left), fromEnd = MathF.Min(panel.Bottom, 1 - panel.Top);
            if (fromSide < fromEnd && panel.Right < 1 - panel.Left)
                free.Left = MathF.Max(free.Left, panel.Right);
            else if (fromSide < fromEnd)
                free.Right = MathF.Min(free.Right, panel.Left);
            else if (panel.Bottom < 1 - panel.Top)
                free.Top = MathF.Max(free.Top, panel.Bottom);
            else
                free.Bottom = MathF.Min(free.Bottom, panel.Top);
        }

        return free;
    }
}
