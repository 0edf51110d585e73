/*
 * Feeds an image's colour to the blending that TintAnim defines.
 */
using SkiaSharp;

namespace EmberAndOath.Client;

public sealed class ColorAnim : TintAnim
{
    public Image? image;

    protected override bool HasTarget => image != null;

    protected override SKColorF Current
    {
        get => image!.Color;
        set => image!.Color = value;
    }
}
