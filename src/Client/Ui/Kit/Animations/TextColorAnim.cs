/*
 * Feeds a label's text colour to the blending that TintAnim defines.
 */
using SkiaSharp;

namespace EmberAndOath.Client;

public sealed class TextColorAnim : TintAnim
{
    public Label? text;

    protected override bool HasTarget => text != null;

    protected override SKColorF Current
    {
        get => text!.Color;
        set => text!.Color = value;
    }
}
