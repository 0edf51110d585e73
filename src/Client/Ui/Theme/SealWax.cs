/*
 * Paints a seal in layers from the bottom up: shadow, edge, wax, grain and the stamped disc with
 * its ring. The gradients depend only on the accent, so one object can draw seals of any size,
 * pressed or not.
 */
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>Draws a wax seal in one colour.</summary>
internal sealed class SealWax(Accent accent)
{
    private readonly Gradient blob = new(accent.Bright.Mix(accent.Light, 0.3f), accent.Bright, accent.Base, accent.Dark);
    /// <summary>
    /// Dark comes first, at the upper left, while the wax around it is lit from there. This
    /// reversal makes the disc look sunken.
    /// </summary>
    private readonly Gradient disc = new((0, accent.Dark), (0.35f, accent.Base), (1, accent.Base.Mix(accent.Bright, 0.75f)));
    private readonly Gradient pressedDisc = new((0, accent.Deep), (0.4f, accent.Dark), (1, accent.Base));

    public Accent Accent => accent;

    public void Draw(SKCanvas canvas, Shape shape, SKPoint middle, float radius, bool isPressed = false)
    {
        canvas.Drop(shape, new Shadow(radius * 0.08f, radius * 0.16f, SKColors.Black.Fade(0.6f)));
        canvas.Fill(shape, accent.Deep);
        // The wax is filled afterwards and covers the inner half of this line.
        canvas.Outline(shape, Palette.INK, radius * 0.05f);
        canvas.Fill(shape, blob.Around(new SKPoint(middle.X - radius * 0.3f, middle.Y - radius * 0.4f), radius * 1.5f));
        canvas.Grain(shape);

        Shape stamp = Shapes.Disc(middle, radius * 0.76f);
        canvas.Fill(stamp, (isPressed ? pressedDisc : disc).Between(
            new SKPoint(middle.X - radius * 0.5f, middle.Y - radius * 0.7f), new SKPoint(middle.X + radius * 0.5f, middle.Y + radius * 0.7f)));
        canvas.Outline(stamp, accent.Deep.Fade(0.8f), radius * 0.035f);
        canvas.Outline(Shapes.Disc(middle, radius * 0.66f), accent.Light.Fade(0.35f), radius * 0.016f);
    }
}
