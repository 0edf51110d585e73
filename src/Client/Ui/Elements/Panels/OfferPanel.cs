/*
 * Draws a fiery plate from back to front: shadow, fire, rays, grain, a dark foot and two outlines.
 * It keeps no state, and all measures but the notches and line widths follow from the widget's
 * size.
 */
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>A panel that burns: for the one offer or event that matters most.</summary>
public sealed class OfferPanel : Widget
{
    private const float BITE = 54;
    private const int RAYS = 30;

    private static readonly Gradient FIRE = new(
        (0, Palette.Rgb(0xFFB25A)), (0.3f, Palette.Rgb(0xD9581C)), (0.7f, Palette.Rgb(0x7A2010)), (1, Palette.Rgb(0x2C0D0A)));
    private static readonly Gradient FOOT = new(Palette.Rgb(0x180906).Fade(0), Palette.Rgb(0x180906).Fade(0.92f));

    protected override void Draw(SKCanvas canvas)
    {
        Shape plate = Shapes.Plate(Width, Height, BITE);
        var middle = new SKPoint(Width / 2, Height / 2);
        canvas.Drop(plate, Shadow.PANEL);
        canvas.Fill(plate, FIRE.Around(middle, Width * 0.66f));
        // The rays reach 0.75 of the width from the middle, but the side edges are only 0.5 away,
        // so they have to be clipped to the plate.
        canvas.Save();
        canvas.ClipPath(plate.Path, antialias: true);
        canvas.Rays(middle, Width * 0.75f, RAYS, Palette.Rgb(0xFFD58A), 0.3f);
        canvas.Restore();
        canvas.Grain(plate);
        canvas.Fill(plate, FOOT.Down(Height * 0.62f, Height));
        canvas.Outline(plate, Palette.INK, 8);
        canvas.Outline(Shapes.Plate(Width, Height, BITE - 6, 16), Palette.BRASS.Bright.Fade(0.9f), 4);
    }
}
