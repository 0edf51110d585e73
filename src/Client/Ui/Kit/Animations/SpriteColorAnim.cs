/*
 * Feeds a sprite renderer's colour to TintAnim's blending; Current may be used only while
 * HasTarget is true.
 */
using SkiaSharp;

namespace EmberAndOath.Client;

public sealed class SpriteColorAnim : TintAnim
{
    public SpriteRenderer? spriteRenderer;

    protected override bool HasTarget => spriteRenderer != null;

    protected override SKColorF Current
    {
        get => spriteRenderer!.Color;
        set => spriteRenderer!.Color = value;
    }
}
