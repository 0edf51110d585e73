using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>A symbol and a short text, such as the time that is left, on a dark rounded background.</summary>
public class SymbolPill : Widget
{
    public const float HEIGHT = 84;

    private readonly SymbolImage image;
    private readonly Caption caption;

    public SymbolPill()
    {
        Touchable = false;
        image = AddChild(new SymbolImage { Symbol = "Hourglass", Color = Palette.EMBER.Bright, Place = Place.At(Spot.LEFT, 24, 0, 52, 52) });
        caption = AddChild(new Caption { Format = TextStyle.Body(50, 700), Place = Place.Fill(86, 0, 30, 0) });
        Height = HEIGHT;
    }

    public string? Symbol
    {
        get => image.Symbol;
        set => image.Symbol = value;
    }

    /// <summary>Setting it fits the width to the text.</summary>
    public string Text
    {
        get => caption.Text;
        set
        {
            caption.Text = value;
            FitText();
        }
    }

    /// <summary>A text that needs more gets smaller letters.</summary>
    public float MaxWidth
    {
        get;
        set
        {
            field = value;
            FitText();
        }
    } = float.PositiveInfinity;

    protected override void Draw(SKCanvas canvas)
    {
        Shape pill = Shapes.Pill(SKRect.Create(Width, Height));
        canvas.Fill(pill, Palette.INK.Fade(0.82f));
        canvas.Outline(pill, Palette.INK, 5);
    }

    private void FitText() => Width = MathF.Min(MathF.Ceiling(caption.GetPreferredSize().X) + 116, MaxWidth);
}
