/*
 * Paints a glowing plate and lays the chosen number over it as a child label. It takes no touches
 * itself, and its owner sets the text.
 */
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>Shows the chosen number, in the middle of a <see cref="WheelStrip"/>.</summary>
public sealed class WheelMark : Widget
{
    private const float WIDTH = 200, BITE = 26;

    private readonly Label label;

    public WheelMark()
    {
        Touchable = false;
        label = AddChild(new Label { Format = TextStyle.Display(150).In(Palette.ON_EMBER).Centred, Place = Place.Fill(16, 0, 16, 0) });
        Width = WIDTH;
        // 190 + 44 = 234, so a mark centred on the strip stands out by 22 above and below.
        Height = WheelStrip.HEIGHT + 44;
    }

    public string Text
    {
        get => label.Text;
        set => label.Text = value;
    }

    protected override void Draw(SKCanvas canvas)
    {
        Shape plate = Shapes.Plate(Width, Height, BITE);
        canvas.Drop(plate, Shadow.Glow(Palette.EMBER.Bright, 44, 0.8f));
        // Borrowed from the resting ember button, so a new look for that button changes the mark
        // too.
        canvas.Fill(plate, ButtonLook.Of(ButtonKind.EMBER, ControlState.REST).Face);
        canvas.Grain(plate);
        canvas.Outline(plate, Palette.INK, 7);
        canvas.Outline(Shapes.Plate(Width, Height, BITE - 4, 12), Palette.EMBER.Light.Fade(0.6f), 3);
    }
}
