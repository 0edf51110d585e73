using SkiaSharp;

namespace EmberAndOath.Art;

/// <summary>A picture that the game asks for by name.</summary>
public sealed record Sprite(string Name, int Width, int Height, Action<SKCanvas> Draw)
{
    /// <summary>How far from each edge the corners reach that must not be stretched: left, top, right, bottom.</summary>
    public int[]? Borders { get; init; }

    /// <summary>A square picture that is nothing but its pieces, the last one on top.</summary>
    public static Sprite Of(string name, int size, params Piece[] pieces) => new(name, size, size, canvas =>
    {
        foreach (Piece piece in pieces)
            piece.Draw(canvas, new SKPoint(size / 2f, size / 2f), size);
    });
}

/// <summary>Pictures that are loaded together, and the bundle they travel in.</summary>
public sealed record Atlas(string Bundle, string Name, IEnumerable<Sprite> Sprites);
