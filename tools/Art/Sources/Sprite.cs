using SkiaSharp;

namespace EmberAndOath.Art;

/// <summary>A picture that the game asks for by name.</summary>
public sealed record Sprite(string Name, int Width, int Height, Action<SKCanvas> Draw)
{
    /// <summary>How far from each edge the corners reach that must not be stretched: left, top, right, bottom.</summary>
    public int[]? Borders { get; init; }
}

/// <summary>Pictures that are loaded together, and the bundle they travel in.</summary>
public sealed record Atlas(string Bundle, string Name, IEnumerable<Sprite> Sprites);
