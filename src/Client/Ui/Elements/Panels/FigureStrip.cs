/*
 * Lays out the figures in a row as tall as the tallest of them and draws lines between the active
 * ones.
 */
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>Several values side by side, in columns of equal width with lines between them.</summary>
public sealed class FigureStrip : Widget
{
    private readonly Figure[] figures;

    public FigureStrip(params Figure[] figures)
    {
        this.figures = figures;
        Touchable = false;
        AddChild(new Row { Place = Place.Fill(), Across = Align.STRETCH, Children = figures });
        // Max throws for an empty array, so a strip needs at least one figure.
        Height = figures.Max(figure => figure.Height);
    }

    protected override void Draw(SKCanvas canvas)
    {
        int count = figures.Count(figure => figure.Active);
        // Three active figures at a width of 1200 give lines around 400 and 800.
        for (int i = 1; i < count; i++)
            canvas.Fill(SKRect.Create(Width * i / count - 1.5f, 8, 3, Height - 16), Palette.BRASS.Base.Fade(0.45f));
    }
}
