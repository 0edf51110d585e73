/*
 * A plate that fits itself to its caption. Setting Text measures the caption and sets Width, and
 * Draw paints the shadow, brass and outline at that size.
 */
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>A small brass plate with a word such as "VIP". It is as wide as its text.</summary>
public sealed class BrassTag : Widget
{
    private const float HEIGHT = 80, MARGIN = 40;

    private static readonly Gradient BRASS = new(Palette.BRASS.Light, Palette.BRASS.Bright, Palette.BRASS.Base);

    private readonly Caption caption;

    public BrassTag()
    {
        Touchable = false;
        caption = AddChild(new Caption { Format = TextStyle.LABEL.In(Palette.BRASS.Deep).Centred, Place = Place.Fill() });
        // Only the height is fixed here; the width follows when Text is set.
        Height = HEIGHT;
    }

    public string Text
    {
        get => caption.Text;
        set
        {
            caption.Text = value;
            // Rounded up so that the text never lacks a fraction of a unit: a text of 61.3 gives
            // 62 + 80 = 142. The caption is centred, so the margins come out equal.
            Width = MathF.Ceiling(caption.GetPreferredSize().X) + 2 * MARGIN;
        }
    }

    protected override void Draw(SKCanvas canvas)
    {
        Shape plate = Shapes.Plate(Width, Height, 16);
        canvas.Drop(plate, new Shadow(6, 14, SKColors.Black.Fade(0.5f)));
        canvas.Fill(plate, BRASS);
        canvas.Outline(plate, Palette.INK, 5);
    }
}
