/*
 * Paints from back to front: the flat cloth, the shadow and body of the roll, and the straps last,
 * since they go round both.
 */
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>The picture of a closed seat: a rolled-up cloth, held by two straps.</summary>
public sealed class RolledCloth : Widget
{
    private const float HEIGHT = 250, ROLL = 130, OVERHANG = 10, STRAP = 20;

    private static readonly Gradient DYE = new(Palette.Rgb(0x2E1640), Palette.Rgb(0x7A4A96), Palette.Rgb(0x2E1640));

    public RolledCloth()
    {
        Touchable = false;
        Place = Place.Top(HEIGHT);
    }

    protected override void Draw(SKCanvas canvas)
    {
        Shape roll = Shapes.Rounded(new SKRect(-OVERHANG, HEIGHT - ROLL, Width + OVERHANG, HEIGHT), 50);
        // The flat part ends at 250 - 65 = 185, halfway down the roll, which covers its lower
        // edge.
        canvas.Fill(SKRect.Create(Width, HEIGHT - ROLL / 2), DYE.Down(0, 2 * HEIGHT));
        canvas.Drop(roll, Shadow.PIECE);
        canvas.Fill(roll, DYE);
        canvas.Grain(roll);
        canvas.Outline(roll, Palette.INK, 6);
        DrawStrap(canvas, Width * 0.22f);
        DrawStrap(canvas, Width * 0.78f);
    }

    private static void DrawStrap(SKCanvas canvas, float x)
    {
        // The strap is centred on x and reaches 6 below the roll, so that it seems to pass under
        // it.
        Shape strap = Shapes.Rounded(SKRect.Create(x - STRAP / 2, 0, STRAP, HEIGHT + 6), 6);
        canvas.Fill(strap, Palette.BRASS.Bright);
        canvas.Outline(strap, Palette.INK, 4);
    }
}
