using System.Numerics;
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>
/// Calculates which part of the map a tilted camera shows at which place in the window. Places on the map are relative to the camera's X
/// and Y; places in the window are shares of its size, from its lower left corner.
/// </summary>
internal readonly record struct MapSight(float Distance, float Tilt, float Slope, float Aspect)
{
    /// <summary>The Y on the map that is visible at a height of the window.</summary>
    public float GetUp(float height) => Distance * MathF.Tan(MathF.Atan((2 * height - 1) * Slope) + Tilt);

    /// <summary>The X on the map that is visible at a place along the window's width, at a given Y on the map.</summary>
    public float GetAside(float place, float up) => (2 * place - 1) * GetHalfWidth(up);

    public float GetHalfWidth(float up) => Slope * Aspect * (up * MathF.Sin(Tilt) + Distance * MathF.Cos(Tilt));

    /// <summary>The place in the window where this place on the map is visible.</summary>
    public Vector2 Find(float aside, float up) =>
        new((aside / GetHalfWidth(up) + 1) / 2, (MathF.Tan(MathF.Atan(up / Distance) - Tilt) / Slope + 1) / 2);

    /// <summary>The smallest rectangle on the map that contains all land behind a part of the window.</summary>
    public SKRect GetLandBehind(SKRect part)
    {
        float south = GetUp(part.Top), north = GetUp(part.Bottom);
        return new SKRect(MathF.Min(GetAside(part.Left, south), GetAside(part.Left, north)), south,
            MathF.Max(GetAside(part.Right, south), GetAside(part.Right, north)), north);
    }
}
