/*
 * Draws the label first and then a slanted bar over it, sized to the text.
 */
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>The price before a discount, struck through.</summary>
public sealed class StruckPrice : Label
{
    public StruckPrice() => Format = TextStyle.Display(60).In(Palette.TEXT_QUIET).Centred.Outlined(4);

    protected override void Draw(SKCanvas canvas)
    {
        base.Draw(canvas);
        if (Text.Length == 0)
            return;

        // Half the bar: a text 200 wide in a wider label gives 108.
        float reach = MathF.Min(Width, GetPreferredSize().X) / 2 + 8;
        canvas.Translate(Width / 2, Height / 2);
        canvas.RotateDegrees(-8);
        canvas.Fill(new SKRect(-reach, -4, reach, 4), Palette.WAX.Bright);
    }
}
