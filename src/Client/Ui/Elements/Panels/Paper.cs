using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>A sheet of vellum, for a word to the player. What stands on it is written in <see cref="Palette.PAPER_INK"/>.</summary>
public sealed class Paper : Widget
{
    public float Bite { get; init; } = 22;

    protected override void Draw(SKCanvas canvas) => canvas.Vellum(Width, Height, Bite);
}
