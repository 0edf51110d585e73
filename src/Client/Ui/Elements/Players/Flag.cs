/*
 * Paints a country's flag on a rounded plate with a shadow and an ink outline. The instance method
 * draws only for countries above UNSUPPORTED and passes its own size as the room, while the static
 * overload leaves that check to its caller.
 */
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>A country's flag, as a small painted plate.</summary>
public sealed class Flag : Widget
{
    private static readonly Gradient LIGHT = new(SKColors.White.Fade(0.22f), SKColors.Black.Fade(0.18f));

    private Country country;

    public Flag()
    {
        Touchable = false;
        Width = 72;
        Height = 52;
    }

    /// <summary>None shows nothing.</summary>
    public Country Country
    {
        get => country;
        set => ChangeLook(ref country, value);
    }

    protected override void Draw(SKCanvas canvas)
    {
        if (country > Country.UNSUPPORTED)
            Draw(canvas, country, SKRect.Create(Width, Height));
    }

    internal static void Draw(SKCanvas canvas, Country country, SKRect room)
    {
        Shape edge = Shapes.Rounded(room, 6);
        canvas.Drop(edge, new Shadow(4, 8, SKColors.Black.Fade(0.5f)));
        canvas.Picture(country.GetSprite(), room);
        // Comes after the picture, so that it shades the flag.
        canvas.Fill(edge, LIGHT);
        canvas.Outline(edge, Palette.INK, 5);
    }
}
