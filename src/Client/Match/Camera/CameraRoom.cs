using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>What the room of the camera depends on. Positions are pixels from the window's bottom left.</summary>
/// <param name="Plates">The share of the window's height that is covered at its lower edge.</param>
/// <param name="Wheel">The same while a wheel is open there.</param>
/// <param name="Round">The share that is covered at the upper edge of a wide window; a narrow one has its header there.</param>
public readonly record struct CameraView(
    Vector3 BottomLeft, Vector3 TopRight, Vector2 Screen, float FieldOfView, float Aspect,
    float? LeftEdge, float? RightEdge, float? HeaderEdge, bool IsWide, bool IsTilted, float Plates = 0, float Wheel = 0, float Round = 0);

/// <summary>
/// How far the camera may go: all the way out the whole map lies in the free part of the screen and the camera rests above
/// its middle; the nearer it comes, the farther it may stray from there.
/// </summary>
public sealed class CameraRoom
{
    public const float MAX_ZOOM_DISTANCE = 433;
    public const float NEW_STYLE_CAM_ROTATION = 5, NEW_STYLE_CAM_ROTATION_ZOOM_IN = 15;

    private const float WORLD_MAP_ZOOM_RANGE = 510, WORLD_MAP_AVG_SIZE = 1330;

    /// <summary>Where the camera is fully zoomed out, and fully zoomed in.</summary>
    public readonly float minZ, maxZ = -MAX_ZOOM_DISTANCE;

    /// <summary>Above the middle of the map, fully zoomed out.</summary>
    public readonly Vector3 resetPosition;

    /// <summary>How far it may stray to each side and to the north when it is fully zoomed in.</summary>
    public readonly Vector2 maxDeltaAtMaxZoom;

    public readonly float mapZoomFactor, mapScrollFactor;

    // To the south it is farther, so that no land stays below a wheel: fully zoomed in, and as a share of the height.
    private readonly float reachSouth, belowWheel;

    public CameraRoom(CameraView view)
    {
        float half = Space.ToRadians(view.FieldOfView) / 2, slope = MathF.Tan(half);
        float width = view.TopRight.X - view.BottomLeft.X, height = view.TopRight.Y - view.BottomLeft.Y, covered = 1;
        (float left, float right) = (0, view.Screen.X);
        bool hasEdges = view.LeftEdge.HasValue && view.RightEdge > view.LeftEdge;
        if (hasEdges)
        {
            (left, right) = (view.LeftEdge!.Value, view.RightEdge!.Value);
            if (!view.IsWide && view.HeaderEdge is { } header)
                covered = 2 - header / view.Screen.Y;
            width *= view.Screen.X / (right - left);
            height *= covered;
        }

        float above = view.IsWide ? view.Round : 0;
        float forWidth = width / 2 / view.Aspect / slope, forHeight = height / 2 / slope / (1 - view.Plates - above);
        minZ = MathF.Min(view.BottomLeft.Z - MathF.Max(forWidth, forHeight), maxZ - 1);
        mapZoomFactor = MathF.Abs(maxZ - minZ) / WORLD_MAP_ZOOM_RANGE;
        mapScrollFactor = (forWidth + forHeight) / 2 / WORLD_MAP_AVG_SIZE;

        float tiltOut = 0, tiltIn = 0;
        if (view.IsTilted)
        {
            tiltOut = -minZ * (MathF.Tan(half - Space.ToRadians(NEW_STYLE_CAM_ROTATION)) - slope);
            tiltIn = MAX_ZOOM_DISTANCE * (MathF.Tan(half - Space.ToRadians(NEW_STYLE_CAM_ROTATION_ZOOM_IN)) - slope);
        }

        float aside = hasEdges ? MathF.Abs(2 * minZ * slope * view.Aspect) * (1 - right / view.Screen.X - left / view.Screen.X) / 2 : 0;
        float below = view.IsWide ? 0 : -(covered - 1) * height / 2;
        Vector3 middle = (view.BottomLeft + view.TopRight) / 2;
        float raised = -minZ * slope * (view.Plates - above);
        resetPosition = new Vector3(middle.X + aside, middle.Y - below + tiltOut - raised, minZ);
        float seen = 2 * MAX_ZOOM_DISTANCE * slope, fromMiddle = MathF.Max((height - seen) / 2 - tiltIn - below + tiltOut, 0);
        maxDeltaAtMaxZoom = new Vector2(MathF.Max(width - seen * view.Aspect, 0) / 2, fromMiddle + raised + seen * above);
        reachSouth = MathF.Max(fromMiddle - raised + seen * view.Wheel, 0);
        belowWheel = 2 * slope * (view.Wheel - view.Plates);
    }

    /// <summary>0 fully zoomed out, 1 fully zoomed in.</summary>
    public float CalculateNormalizedZoomFactor(float z) => (z - minZ) / (maxZ - minZ);

    public float CalculateZForNormalizedZoom(float zoom) => minZ + (maxZ - minZ) * zoom;

    /// <summary>While a wheel is open, the south of the map can rise above it at every zoom.</summary>
    public bool IsWheelOpen { get; set; }

    public Vector3 RestrictedPosition(Vector3 place)
    {
        float z = Math.Clamp(place.Z, minZ, maxZ), zoom = CalculateNormalizedZoomFactor(z);
        Vector2 reach = maxDeltaAtMaxZoom * zoom;
        float south = reachSouth * zoom + (IsWheelOpen ? belowWheel * -z * (1 - zoom) : 0);
        return new Vector3(Math.Clamp(place.X, resetPosition.X - reach.X, resetPosition.X + reach.X),
            Math.Clamp(place.Y, resetPosition.Y - south, resetPosition.Y + reach.Y), z);
    }
}
