using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>The title of a section, with a line beside it. Place it so that it begins where the section's rows begin.</summary>
public sealed class Heading : Widget
{
    private const float GAP = 32;

    private readonly Caption caption;

    public Heading()
    {
        Touchable = false;
        caption = AddChild(new Caption { Format = TextStyle.PANEL_TITLE, Place = Place.Fill() });
        Height = 88;
    }

    public string Text
    {
        get => caption.Text;
        set
        {
            caption.Text = value;
            Redraw();
        }
    }

    /// <summary>
    /// For headings above sentences, settings and text fields, which are aligned right in languages that are read from the
    /// right.
    /// </summary>
    public bool LocalizesAlignment
    {
        get => caption.LocalizesAlignment;
        set => caption.LocalizesAlignment = value;
    }

    protected override void Draw(SKCanvas canvas)
    {
        float text = MathF.Min(Width, caption.GetPreferredSize().X) + GAP;
        (float left, float right) = LocalizesAlignment && caption.RightToLeft ? (0, Width - text) : (text, Width);
        if (right > left)
            canvas.Fill(new SKRect(left, Height / 2, right, Height / 2 + 3), Palette.BRASS.Base.Fade(0.5f));
    }
}
