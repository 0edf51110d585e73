/*
 * Splits its area into two equal halves, gives the upper one an engraved pattern over its
 * gradient, then frames both and draws a thin brass line near the top and bottom edges.
 */
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>The background of the two tracks: red for the paid one, dark for the free one below it.</summary>
public sealed class PassBands : Widget
{
    private static readonly Gradient PAID = new(Palette.WAX.Deep, Palette.WAX.Dark, Palette.WAX.Deep);
    private static readonly Gradient FREE = new(Palette.SOOT_0, Palette.SOOT_2, Palette.SOOT_1);

    protected override void Draw(SKCanvas canvas)
    {
        Shape paid = Shapes.Rounded(SKRect.Create(Width, Height / 2), 0);
        Shape free = Shapes.Rounded(SKRect.Create(0, Height / 2, Width, Height / 2), 0);
        canvas.Fill(paid, PAID);
        canvas.Engrave(paid, 26, 4, SKColors.Black.Fade(0.14f));
        canvas.Fill(free, FREE);
        // Both fills come first, so that the free band can't cover the outline of the paid one
        // where they meet.
        canvas.Outline(paid, Palette.INK, 8);
        canvas.Outline(free, Palette.INK, 8);
        canvas.Fill(SKRect.Create(0, 16, Width, 4), Palette.BRASS.Bright);
        canvas.Fill(SKRect.Create(0, Height - 20, Width, 4), Palette.BRASS.Bright.Fade(0.45f));
    }
}
