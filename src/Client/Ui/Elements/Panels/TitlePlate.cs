/*
 * Shows a title on a plate whose width follows the text. The Text setter drives everything: it
 * fills the caption, shows or hides the plate and then sets the width, which PreferredSize derives
 * from the caption.
 */
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>A title on a plate that is as wide as the text. It is hidden without a text.</summary>
public sealed class TitlePlate : Widget, IMeasured
{
    public const float HEIGHT = 132;

    private const float BITE = 30, LEAST_WIDTH = 520, MARGIN = 110, MOST_WIDTH = 2400;

    private static readonly Gradient FACE = new(Palette.SOOT_4, Palette.SOOT_3, Palette.SOOT_2);

    private readonly Caption caption;

    public TitlePlate()
    {
        Touchable = false;
        Height = HEIGHT;
        FitsWidth = true;
        Active = false;
        caption = AddChild(new Caption { Format = TextStyle.MODAL_TITLE.Centred, Place = Place.Fill(MARGIN / 2, 0, MARGIN / 2, 0) });
    }

    public string Text
    {
        get => caption.Text;
        set
        {
            caption.Text = value;
            Active = value.Length > 0;
            // The width is measured from the caption, so the new text must already be in it.
            Rect.SetSize(Axis.HORIZONTAL, ((IMeasured)this).PreferredSize(Axis.HORIZONTAL));
        }
    }

    /// <summary>
    /// A text 200 wide would need 200 + 220 = 420 and gets 520, one of 1000 gets 1220, and one of
    /// 2300 is held at 2400, where the caption has 2400 - 110 = 2290.
    /// </summary>
    float IMeasured.PreferredSize(Axis axis) => axis == Axis.VERTICAL
        ? HEIGHT
        : Math.Clamp(caption.GetPreferredSize().X + 2 * MARGIN, LEAST_WIDTH, MOST_WIDTH);

    protected override void Draw(SKCanvas canvas)
    {
        Shape plate = Shapes.Plate(Width, Height, BITE);
        canvas.Drop(plate, new Shadow(10, 22, SKColors.Black.Fade(0.55f)));
        canvas.Fill(plate, FACE);
        canvas.Grain(plate);
        canvas.Outline(plate, Palette.INK, 7);
        canvas.Outline(Shapes.Plate(Width, Height, BITE - 4, 12), Palette.BRASS.Bright.Fade(0.85f), 3.5f);
    }
}
