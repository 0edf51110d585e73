/*
 * Draws a round badge in a player's paint, with the troop symbol as a child widget, and takes its
 * whole look from the one colour set through PlayerColor.
 */
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>A helmet on a player's colour, as the symbol of that player's troops.</summary>
public sealed class TroopEmblem : Widget
{
    private ColorType color = ColorType.NEUTRAL;

    public TroopEmblem()
    {
        Touchable = false;
        AddChild(new SymbolImage { Symbol = "Troops", Color = Palette.INK, Place = Place.Fill(26) });
    }

    public ColorType PlayerColor { get => color; set => ChangeLook(ref color, value); }

    protected override void Draw(SKCanvas canvas)
    {
        var middle = new SKPoint(Width / 2, Height / 2);
        // Both radii follow from the height alone: at a height of 116 the disc has 54 and the
        // inner ring 44.
        Shape disc = Shapes.Disc(middle, Height / 2 - 4);
        canvas.Drop(disc, new Shadow(8, 16, SKColors.Black.Fade(0.6f)));
        canvas.Fill(disc, PlayerPaint.Of(color).Ground);
        canvas.Outline(Shapes.Disc(middle, Height / 2 - 14), PlayerPaint.Of(color).Dark.Fade(0.6f), 4);
        canvas.Outline(disc, Palette.INK, 8);
    }
}
