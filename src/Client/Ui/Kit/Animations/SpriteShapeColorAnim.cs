using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>Changes the colour of an outline on the map.</summary>
public sealed class SpriteShapeColorAnim : TintAnim
{
    public OutlineRenderer? spriteShapeRenderer;

    protected override bool HasTarget => spriteShapeRenderer != null;

    protected override SKColorF Current
    {
        get => spriteShapeRenderer!.Color;
        set => spriteShapeRenderer!.Color = value;
    }
}
