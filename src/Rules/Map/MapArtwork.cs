using System.Numerics;

namespace EmberAndOath.Rules;

/// <summary>A decorative image on a map. Layer 0 lies under the territories, every other one above them.</summary>
public sealed class SpriteData
{
    public int id;
    public Vector2 position;
    public float width;
    public float height;

    /// <summary>The file's name inside the map's folder of images.</summary>
    public string? path;
    public string? name;
    public int layer;
}

/// <summary>A textured area. Kept for the map's author; matches don't draw it.</summary>
public sealed class PolySpriteData
{
    public string? path;
    public Spline? spline;
    public float tiling;
}

/// <summary>A line. Matches only draw sea routes; other lines are kept for the map's author.</summary>
public sealed class PolyLineData
{
    public string? path;
    public Spline? spline;
    public float tiling;
    public float width;
    public float pivot;
    public bool closed;
}
