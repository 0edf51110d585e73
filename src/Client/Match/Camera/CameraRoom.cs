using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>What the room of the camera depends on. Positions are pixels from the window's bottom left.</summary>
/// <param name="Plates">The share of the window's height that is covered at its lower edge.</param>
/// <param name="Wheel">The same while a wheel is open there.</param>
public readonly record struct CameraView(
    Vector3 BottomLeft, Vector3 TopRight, Vector2 Screen, float FieldOfView, float Aspect,
    float? LeftEdge, float? RightEdge, float? HeaderEdge, bool IsWide, bool IsTilted, float Plates = 0, float Wheel = 0);

/// <summary>
/// How far the camera may go: all the way out the whole map lies in the free part of the screen and the camera rests above
/// its middle; the nearer it comes, the farther it may stray from there.
/// </summary>
public sealed class CameraRoom
{
    public const float MAX_ZOOM_DISTANCE = 433;
    public const float NEW_STYLE_CAM_ROTATION = 5, NEW_STYLE_CAM_ROTATION_ZOOM_IN = 15;

    private const float WORLD_MAP_ZOOM_RANGE = 510, WORLD_MAP_AVG_SIZE = 1330;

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

        float forWidth = width / 2 / view.Aspect / slope, forHeight = height / 2 / slope / (1 - view.Plates);
        MinZ = MathF.Min(view.BottomLeft.Z - MathF.Max(forWidth, forHeight), MaxZ - 1);
        ZoomFactor = MathF.Abs(MaxZ - MinZ) / WORLD_MAP_ZOOM_RANGE;
        ScrollFactor = (forWidth + forHeight) / 2 / WORLD_MAP_AVG_SIZE;

        float tiltOut = 0, tiltIn = 0;
        if (view.IsTilted)
        {
            tiltOut = -MinZ * (MathF.Tan(half - Space.ToRadians(NEW_STYLE_CAM_ROTATION)) - slope);
            tiltIn = MAX_ZOOM_DISTANCE * (MathF.Tan(half - Space.ToRadians(NEW_STYLE_CAM_ROTATION_ZOOM_IN)) - slope);
        }

        float aside = hasEdges ? MathF.Abs(2 * MinZ * slope * view.Aspect) * (1 - right / view.Screen.X - left / view.Screen.X) / 2 : 0;
        float below = view.IsWide ? 0 : -(covered - 1) * height / 2;
        Vector3 middle = (view.BottomLeft + view.TopRight) / 2;
        float raised = -MinZ * slope * view.Plates;
        Rest = new Vector3(middle.X + aside, middle.Y - below + tiltOut - raised, MinZ);
        float seen = 2 * MAX_ZOOM_DISTANCE * slope, fromMiddle = MathF.Max((height - seen) / 2 - tiltIn - below + tiltOut, 0);
        Reach = new Vector2(MathF.Max(width - seen * view.Aspect, 0) / 2, fromMiddle + raised);
        ReachSouth = MathF.Max(fromMiddle - raised + seen * view.Wheel, 0);
    }

    /// <summary>Where the camera is fully zoomed out.</summary>
    public float MinZ { get; }

    public float MaxZ => -MAX_ZOOM_DISTANCE;

    public Vector3 Rest { get; }

    /// <summary>How far it may stray to each side and to the north when it is fully zoomed in.</summary>
    public Vector2 Reach { get; }

    /// <summary>To the south it is farther, so that no land stays below a wheel.</summary>
    public float ReachSouth { get; }

    public float ZoomFactor { get; }

    public float ScrollFactor { get; }

    /// <summary>0 fully zoomed out, 1 fully zoomed in.</summary>
    public float ZoomAt(float z) => (z - MinZ) / (MaxZ - MinZ);

    public float HeightAt(float zoom) => MinZ + (MaxZ - MinZ) * zoom;

    public Vector3 Restrict(Vector3 place)
    {
        float z = Math.Clamp(place.Z, MinZ, MaxZ);
        float zoom = ZoomAt(z);
        Vector2 reach = Reach * zoom;
        return new Vector3(Math.Clamp(place.X, Rest.X - reach.X, Rest.X + reach.X), Math.Clamp(place.Y, Rest.Y - ReachSouth * zoom, Rest.Y + reach.Y), z);
    }
}
