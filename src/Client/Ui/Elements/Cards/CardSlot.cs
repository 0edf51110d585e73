/*
 * Draws an empty plate with a faint flame in its middle, 400 high and as wide as the given aspect
 * asks, which brightens under the pointer or while pressed.
 */
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>An empty place for a card.</summary>
public sealed class CardSlot : Piece
{
    private const float WIDTH = 300, HEIGHT = 400, BITE = 26;

    private readonly float width;

    /// <summary>
    /// The division is between floats, so it gives 0.75 and with it a width of 300.
    /// </summary>
    public CardSlot() : this(WIDTH / HEIGHT) { }

    /// <param name="aspect">Width divided by height.</param>
    public CardSlot(float aspect) : base(HEIGHT * aspect, HEIGHT) => width = HEIGHT * aspect;

    protected override void DrawPiece(SKCanvas canvas)
    {
        bool isPointedAt = State is ControlState.HOVER or ControlState.PRESSED;
        Shape plate = Shapes.Plate(width, HEIGHT, BITE);
        canvas.Fill(plate, SKColors.Black.Fade(0.34f));
        canvas.Outline(plate, Palette.BRASS.Base.Fade(isPointedAt ? 1 : 0.5f), 3);
        canvas.Symbol(Artwork.Symbol("Flame"), new SKPoint(width / 2, HEIGHT / 2), width * 0.4f, Palette.BRASS.Base.Fade(isPointedAt ? 0.5f : 0.28f));
    }
}
