using System.Numerics;
using SkiaSharp;

namespace EmberAndOath.Client;

public static class GeometryUtils
{
    /// <summary>The smallest rectangle around all points. Without points it is empty.</summary>
    public static SKRect GetBounds(IReadOnlyList<Vector2> points) => points.Count == 0
        ? SKRect.Empty
        : new SKRect(points.Min(point => point.X), points.Min(point => point.Y), points.Max(point => point.X), points.Max(point => point.Y));
}
