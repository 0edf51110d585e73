using SkiaSharp;

namespace EmberAndOath.Art;

/// <summary>What a troop skin is made of: four figures of rising strength, a plane, and its colours.</summary>
public sealed record Skin(string Name, params string[] Troops)
{
    public Tones Tones { get; init; } = Tones.Bone;

    /// <summary>The country whose flag flies above every figure.</summary>
    public string? Flag { get; init; }

    /// <summary>The cloth behind the largest figure, where there is no flag.</summary>
    public Tones Banner { get; init; } = Tones.Brass;

    /// <summary>Null for newer skins, which use the default one.</summary>
    public Piece[]? Plane { get; init; }

    public bool PlaneHasShadow { get; init; }

    /// <summary>The ground of the square picture.</summary>
    public SKColor Ground { get; init; } = SKColor.Parse("#4A5A5C");
}
