using System.Numerics;
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>
/// Invisible, and as large as a panel that stands before the map. The camera keeps the troops out from under it, and makes room
/// whenever it comes, goes or changes. Lay it beside a panel that slides in, not into it, so that it stands where the panel will.
/// </summary>
public sealed class MapCover(CameraController camera) : Widget
{
    /// <summary>Shares of the window, from its bottom left.</summary>
    internal SKRect Area
    {
        get
        {
            Span<Vector3> corners = stackalloc Vector3[4];
            Rect.GetWorldCorners(corners);
            return new SKRect(corners[0].X / Screen.Width, corners[0].Y / Screen.Height, corners[2].X / Screen.Width, corners[2].Y / Screen.Height);
        }
    }

    public void MoveTo(Place place)
    {
        Place = place;
        camera.MakeRoom();
    }

    protected override void OnEnable() => camera.Add(this);

    protected override void OnDisable() => camera.Remove(this);

    protected override void OnResized() => camera.MakeRoom();
}
