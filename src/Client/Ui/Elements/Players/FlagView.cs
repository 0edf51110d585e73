/*
 * Shows a country's flag and hides itself when there is none. A change of Country leads to
 * UpdateUI, which sets Active by whether the country is above UNSUPPORTED, so drawing has no check
 * of its own.
 */
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>The flag of a country. Hidden if there is none.</summary>
public sealed class FlagView : Widget
{
    private static readonly Gradient LIGHT = new(SKColors.White.Fade(0.22f), SKColors.Black.Fade(0.18f));

    public FlagView()
    {
        // UpdateUI hasn't run at this point, so the hidden state before the first country is set
        // here.
        Active = false;
        Touchable = false;
        Width = 72;
        Height = 52;
    }

    public Country Country
    {
        get;
        set
        {
            if (ChangeLook(ref field, value))
                UpdateUI();
        }
    }

    public void UpdateUI() => Active = Country > Country.UNSUPPORTED;

    protected override void Draw(SKCanvas canvas) => Draw(canvas, Country, SKRect.Create(Width, Height));

    internal static void Draw(SKCanvas canvas, Country country, SKRect room)
    {
        Shape edge = Shapes.Rounded(room, 6);
        canvas.Drop(edge, new Shadow(4, 8, SKColors.Black.Fade(0.5f)));
        canvas.Picture(country.GetSprite(), room);
        canvas.Fill(edge, LIGHT);
        canvas.Outline(edge, Palette.INK, 5);
    }
}
