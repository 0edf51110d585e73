using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>Draws the flame that stands for energy, and makes the label for the number on it.</summary>
internal static class Flame
{
    private static readonly Gradient FIRE = new(Palette.EMBER.Bright, Palette.EMBER.Base, Palette.EMBER.Dark);

    public static void Draw(SKCanvas canvas, SKPoint middle, float size)
    {
        Shape flame = Shapes.Flame(middle, size);
        canvas.Drop(flame, new Shadow(size * 0.06f, size * 0.14f, SKColors.Black.Fade(0.5f)));
        canvas.Fill(flame, FIRE.Down(middle.Y - size / 2, middle.Y + size / 2));
        canvas.Outline(flame, Palette.INK, size * 0.08f);
    }

    /// <summary>The label for a number on a flame with the same middle and size.</summary>
    public static Label Number(SKPoint middle, float size) => new()
    {
        Format = TextStyle.Body(size * 0.62f, 800).In(Palette.Rgb(0xFFF9EA)).Centred with
        {
            OutlineWidth = size * 0.045f, OutlineColor = Palette.EMBER.Deep, MinSize = size * 0.4f,
        },
        Place = PlaceOfNumber(middle, size),
    };

    public static Place PlaceOfNumber(SKPoint middle, float size) => Place.At(Spot.TOP_LEFT, middle.X - size / 2, middle.Y - size * 0.4f, size, size);
}
