using System.Numerics;

namespace EmberAndOath.Client;

public static class CanvasExtensions
{
    /// <summary>Where a place on the map is seen on a canvas, from the canvas's middle.</summary>
    public static Vector2 WorldToCanvas(this Canvas canvas, Vector3 worldPosition, Camera? camera = null)
    {
        Vector3 seen = (camera ?? Camera.Main!).WorldToView(worldPosition);
        return new Vector2((seen.X - 0.5f) * canvas.Rect.Width, (seen.Y - 0.5f) * canvas.Rect.Height);
    }
}
