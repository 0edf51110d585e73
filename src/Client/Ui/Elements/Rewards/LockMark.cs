/*
 * Paints a hexagon with a lock symbol, with nearly all measures taken from Height, so that the
 * mark looks alike at any Size. Only the shadow and the thin inner line keep fixed measures.
 */
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>A padlock, on things that aren't available yet.</summary>
public sealed class LockMark : Widget
{
    private static readonly Gradient IRON = new(Palette.IRON.Base, Palette.IRON.Dark, Palette.IRON.Deep);

    public LockMark()
    {
        Touchable = false;
        Size = 96;
    }

    /// <summary>The height. Setting it changes the width, too.</summary>
    public float Size
    {
        // The width follows from the hexagon's proportions, so set Size and not Width or Height
        // alone.
        set => (Width, Height) = (value * Shapes.HEXAGON_WIDTH, value);
    }

    protected override void Draw(SKCanvas canvas)
    {
        var middle = new SKPoint(Width / 2, Height / 2);
        Shape edge = Shapes.Hexagon(middle, Height * 0.96f);
        canvas.Drop(edge, Shadow.PIECE);
        canvas.Fill(edge, IRON);
        canvas.Outline(edge, Palette.INK, Height * 0.05f);
        canvas.Outline(Shapes.Hexagon(middle, Height * 0.8f), Palette.IRON.Light.Fade(0.35f), 3);
        canvas.Symbol(Artwork.Symbol("Lock"), middle, Height * 0.58f, Palette.IRON.Light);
    }
}
