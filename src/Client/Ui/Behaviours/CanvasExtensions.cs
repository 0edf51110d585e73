using System.Numerics;

namespace EmberAndOath.Client;

public static class CanvasExtensions
{
    /// <summary>The place on a canvas, from its middle, at which the camera shows a point of the map.</summary>
    public static Vector2 WorldToCanvas(this Canvas canvas, Vector3 worldPosition, Camera? camera = null)
    {
        Vector3 seen = (camera ?? Camera.Main!).WorldToView(worldPosition);
        return new Vector2((seen.X - 0.5f) * canvas.Rect.Width, (seen.Y - 0.5f) * canvas.Rect.Height);
    }
}
