using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>A recessed area in a panel, through which the menu's background shows.</summary>
public sealed class Well : Widget
{
    private const float BITE = 26, SHADE = 50;

    private static readonly Gradient EDGE_SHADOW = new(SKColors.Black.Fade(0.6f), SKColors.Black.Fade(0));

    public float Darkness { get; init; } = 0.45f;

    protected override void Draw(SKCanvas canvas)
    {
        Shape plate = Shapes.Plate(Width, Height, BITE);
        canvas.Save();
        canvas.ClipPath(plate.Path, antialias: true);
        // Larger than the area, as the lower part of the picture, with the embers, shouldn't be visible.
        float height = MathF.Max(Height * 1.45f, Width * 9 / 16), width = height * 16 / 9;
        canvas.Picture(Artwork.Background("Chart"), SKRect.Create((Width - width) / 2, 0, width, height));
        canvas.Restore();
        canvas.Fill(plate, Palette.Rgb(0x0A0807).Fade(Darkness));
        canvas.Fill(plate, EDGE_SHADOW.Down(0, SHADE));
        canvas.Outline(plate, Palette.INK, 6);
        canvas.Outline(plate, Palette.BRASS.Base.Fade(0.4f), 2.5f);
    }
}
