/*
 * A pill-shaped sign whose setters do the layout and whose Draw only paints. Text sets the width
 * from the number of characters and hides the tag when empty, while Accent rebuilds the label's
 * format. Draw then fits the glow, fill and outline to the current size.
 */
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>A small bright sign with a number of troops, for example those that will arrive.</summary>
public sealed class TroopTag : Widget
{
    private static readonly Cache<Accent, Gradient> FACES = new(12, accent => new Gradient(accent.Light, accent.Bright));

    private readonly Label label;
    private readonly float height;
    private Accent accent = null!;

    public TroopTag(Accent accent, float height = 50)
    {
        // Must be set before Accent and Text, whose setters compute the font size and the width
        // from it.
        this.height = height;
        Height = height;
        Touchable = false;
        label = AddChild(new Label { Place = Place.Fill(-height, 0, -height, 0) });
        Accent = accent;
        Text = "";
    }

    public Accent Accent
    {
        get => accent;
        set
        {
            if (!ChangeLook(ref accent, value))
                return;

            label.Format = TextStyle.Body(height * 0.84f, 800).In(value.Deep.Mix(SKColors.Black, 0.6f)).Centred;
        }
    }

    /// <summary>The tag is hidden if it is empty.</summary>
    public string Text
    {
        get => label.Text;
        set
        {
            label.Text = value;
            // The width is estimated, not measured: at height 50, one character gives 48 and three
            // give 96.
            Width = height * (0.96f + 0.48f * (value.Length - 1));
            Active = value != "";
        }
    }

    protected override void Draw(SKCanvas canvas)
    {
        Shape pill = Shapes.Pill(SKRect.Create(Width, Height));
        canvas.Drop(pill, Shadow.Glow(accent.Bright, 22, 0.9f));
        canvas.Fill(pill, FACES[accent]);
        canvas.Outline(pill, Palette.INK, 5);
    }
}
