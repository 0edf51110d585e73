using System.Numerics;
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>
/// An invisible widget that tells the camera which part of the map a panel covers. The camera adapts whenever it appears, changes or
/// disappears. For a panel that slides in, add it beside the panel and not as its child, so that it has the final place from the start.
/// </summary>
public sealed class MapCover(CameraController camera) : Widget
{
    /// <summary>In shares of the window, from its lower left corner.</summary>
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
