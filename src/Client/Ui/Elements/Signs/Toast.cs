using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>A short message on a light strip, as wide as its text.</summary>
public sealed class Toast : Widget
{
    public const float HEIGHT = 120;

    /// <summary>Above the banners, which would hide it, and below a match's countdown, which it would hide.</summary>
    public static readonly Place ABOVE_BANNERS = Place.At(Spot.TOP, 0, 190);

    private const float MOST_WIDTH = 2400, TEXT_LEFT = 126, MARGIN = 60;

    private readonly Caption caption;

    public Toast()
    {
        Touchable = false;
        AddChild(new SymbolImage { Symbol = "Flame", Color = Palette.WAX.Base, Place = Place.At(Spot.LEFT, 40, 0, 64, 64) });
        caption = AddChild(new Caption
        {
            Format = TextStyle.LEAD.In(Palette.PAPER_INK) with { Wrap = true }, LocalizesAlignment = true,
            Place = Place.Fill(TEXT_LEFT, 0, MARGIN - 6, 0),
        });
        Height = HEIGHT;
    }

    public string Text
    {
        get => caption.Text;
        set
        {
            caption.Text = value;
            Width = MathF.Min(MOST_WIDTH, MathF.Ceiling(caption.GetPreferredSize().X) + TEXT_LEFT + MARGIN);
        }
    }

    protected override void Draw(SKCanvas canvas) => canvas.Vellum(Width, Height, 22);
}
