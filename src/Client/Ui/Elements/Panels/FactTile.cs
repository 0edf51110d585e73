/*
 * Shows one fact as a symbol, a title and a value on a translucent plate. The properties keep no
 * copies: they read and write the child widgets directly, and Draw paints only the plate behind
 * them.
 */
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>A tile with a symbol, a title and a value.</summary>
public sealed class FactTile : Widget
{
    public const float HEIGHT = 128;

    private readonly SymbolImage image;
    private readonly Caption nameCaption;
    private readonly Label valueLabel;

    public FactTile()
    {
        Touchable = false;
        // The symbol ends at 33 + 74 = 107, and the title's area begins at 130, which leaves a gap
        // of 23. Change these numbers together.
        image = AddChild(new SymbolImage { Color = Palette.EMBER.Bright, Place = Place.At(Spot.LEFT, 33, 0, 74, 74) });
        nameCaption = AddChild(new Caption { Format = TextStyle.BODY.In(Palette.TEXT_QUIET), Place = Place.Fill(130, 0, 150, 0) });
        valueLabel = AddChild(new Label { Format = TextStyle.Display(60).AtRight, Place = Place.Right(140, 36) });
        Width = 530;
        Height = HEIGHT;
    }

    public string? Symbol
    {
        get => image.Symbol;
        set => image.Symbol = value;
    }

    public string Title
    {
        get => nameCaption.Text;
        set => nameCaption.Text = value;
    }

    public string Value
    {
        get => valueLabel.Text;
        set => valueLabel.Text = value;
    }

    protected override void Draw(SKCanvas canvas)
    {
        Shape plate = Shapes.Plate(Width, Height, 20);
        canvas.Fill(plate, SKColors.Black.Fade(0.32f));
        canvas.Outline(plate, Palette.BRASS.Base.Fade(0.5f), 3);
    }
}
