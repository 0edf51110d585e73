using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>A light background that looks like vellum. Texts on it have the colour <see cref="Palette.PAPER_INK"/>.</summary>
public sealed class Paper : Widget
{
    public float Bite { get; init; } = 22;

    protected override void Draw(SKCanvas canvas) => canvas.Vellum(Width, Height, Bite);
}
