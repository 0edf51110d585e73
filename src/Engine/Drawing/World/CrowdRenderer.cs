using System.Numerics;
using SkiaSharp;

namespace EmberAndOath.Engine;

/// <summary>
/// Shows one sprite at many places of the world, upright and each in its own colour, where an object for each would cost
/// too much. Whoever moves the crowd clears it and adds everybody again; later ones are drawn above earlier ones.
/// </summary>
public sealed class CrowdRenderer(Sprite? sprite) : Renderer
{
    private readonly List<(Vector3 Place, float Size, SKColor Color)> members = [];
    private readonly Quads quads = new(new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Nearest));

    public int Count => members.Count;

    public void Clear()
    {
        if (members.Count > 0)
            LookChanged();
        members.Clear();
    }

    /// <summary>Place and size count in the world, whatever the place of this object.</summary>
    public void Add(Vector3 place, float size, SKColor color)
    {
        members.Add((place, size, color));
        LookChanged();
    }

    internal override void Draw(SKCanvas canvas, in Projection view)
    {
        if (sprite is null || members.Count == 0)
            return;

        quads.Begin(sprite, members.Count);
        foreach ((Vector3 place, float size, SKColor color) in members)
        {
            Vector3 at = view.Project(place);
            float half = size * view.ScaleAt(at.Z) / 2;
            quads.Add(at, new Vector2(half, 0), new Vector2(0, -half), color);
        }

        quads.Draw(canvas, SKBlendMode.SrcOver);
    }

    protected override void OnDestroy() => quads.Dispose();
}
