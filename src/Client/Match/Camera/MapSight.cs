using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>
/// What a camera that leans back sees of the map from a distance. Places on the map are measured from the point that lies straight
/// before the camera's own place, places in the window as shares from its bottom left.
/// </summary>
internal readonly record struct MapSight(float Distance, float Tilt, float Slope, float Aspect)
{
    /// <summary>What lies at a height of the window.</summary>
    public float GetUp(float height) => Distance * MathF.Tan(MathF.Atan((2 * height - 1) * Slope) + Tilt);

    /// <summary>What lies at a place along the window's width, for land that lies so far up.</summary>
    public float GetAside(float place, float up) => (2 * place - 1) * GetHalfWidth(up);

    public float GetHalfWidth(float up) => Slope * Aspect * (up * MathF.Sin(Tilt) + Distance * MathF.Cos(Tilt));

    /// <summary>All that lies behind a part of the window, and a little beside it, because the far end of a strip is wider.</summary>
    public SKRect GetLandBehind(SKRect part)
    {
        float south = GetUp(part.Top), north = GetUp(part.Bottom);
        return new SKRect(MathF.Min(GetAside(part.Left, south), GetAside(part.Left, north)), south,
            MathF.Max(GetAside(part.Right, south), GetAside(part.Right, north)), north);
    }
}
