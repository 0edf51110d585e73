using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>The title of a section, with a line that runs to the section's end. It stands where the section's rows begin.</summary>
public sealed class Heading : Widget
{
    private const float GAP = 32;

    private readonly Caption caption;

    public Heading()
    {
        Touchable = false;
        AddChild(caption = new Caption { Format = TextStyle.PANEL_TITLE, Place = Place.Fill() });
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

    /// <summary>Above sentences, settings and fields to type in, which begin at the right in languages that are read from there.</summary>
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
