/*
 * Draws the seats of a match as a zigzag row of at most six hexagons, with the taken ones first.
 * The constructor fixes the size for a full row, and Draw puts a shorter row at the right end of
 * that room. What is drawn depends only on the Seats pair.
 */
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>Shows the seats of a match as small hexagons: with a figure if they are taken, empty if they are free.</summary>
public sealed class SeatHoneycomb : Widget
{
    private const float CELL = 88, STEP = 82, DROP = 48;
    private const int MOST = 6;

    private static readonly Gradient TAKEN = new(Palette.BRASS.Light, Palette.BRASS.Bright, Palette.BRASS.Base);

    public SeatHoneycomb()
    {
        Touchable = false;
        // Six centres have five steps between them; the added hexagon width leaves half a cell at
        // either end.
        Width = Sizing.MinWidth = (MOST - 1) * STEP + CELL * Shapes.HEXAGON_WIDTH;
        Height = CELL + DROP;
    }

    public (int Taken, int All) Seats { get; set => ChangeLook(ref field, value); }

    protected override void Draw(SKCanvas canvas)
    {
        // Larger matches are cut to six cells: with 8 of 10 seats taken, all six are filled.
        int count = Math.Min(MOST, Seats.All);
        for (int seat = 0; seat < count; seat++)
        {
            // With 4 seats, the first centre is moved (6 - 4 + 0) * 82 = 164 to the right. Seats
            // with an odd index sit 48 lower.
            var middle = new SKPoint(CELL * Shapes.HEXAGON_WIDTH / 2 + (MOST - count + seat) * STEP, CELL / 2 + seat % 2 * DROP);
            Shape cell = Shapes.Hexagon(middle, CELL);
            if (seat < Seats.Taken)
            {
                canvas.Fill(cell, TAKEN);
                canvas.Outline(cell, Palette.INK, 5);
                canvas.Symbol(Artwork.Symbol("User"), middle, CELL * 0.66f, Palette.PAPER_INK);
            }
            else
            {
                canvas.Fill(cell, Palette.INK.Fade(0.6f));
                canvas.Outline(cell, Palette.BRASS.Base.Fade(0.4f), 3);
            }
        }
    }
}
