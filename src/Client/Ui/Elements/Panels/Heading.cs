using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>The title of a section, with a line that runs to the section's end.</summary>
public sealed class Heading : Widget
{
    private const float GAP = 32;

    private readonly Caption caption;

    public Heading()
    {
        Touchable = false;
        AddChild(caption = new Caption { Format = TextStyle.PANEL_TITLE, LocalizesAlignment = true, Place = Place.Fill() });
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

    protected override void Draw(SKCanvas canvas)
    {
        float text = MathF.Min(Width, caption.GetPreferredSize().X) + GAP;
        (float left, float right) = caption.RightToLeft ? (0, Width - text) : (text, Width);
        if (right > left)
            canvas.Fill(new SKRect(left, Height / 2, right, Height / 2 + 3), Palette.BRASS.Base.Fade(0.5f));
    }
}
