/*
 * Draws a pill over the widget's whole area, in one of two looks that are chosen by Fill alone.
 * The default SOOT_0 gives the flat, empty track with a brass edge, and another colour gives a
 * shaded, filled part with an ink edge.
 */
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>The bar along which rewards are placed: its empty background, or its filled part.</summary>
public sealed class TrackBar : Widget
{
    public const float HEIGHT = 76;
    /// <summary>
    /// Each gradient is derived from its colour: a lighter tint, the colour itself, then a darker
    /// shade.
    /// </summary>
    private static readonly Cache<SKColor, Gradient> FACES =
        new(6, color => new Gradient(color.Mix(SKColors.White, 0.45f), color, color.Mix(SKColors.Black, 0.3f)));

    public TrackBar() => Touchable = false;

    public SKColor Fill { get; init; } = Palette.SOOT_0;

    protected override void Draw(SKCanvas canvas)
    {
        // A filled part without any progress has no width, and so no pill or outline to draw.
        if (Width <= 0)
            return;

        Shape bar = Shapes.Pill(SKRect.Create(Width, Height));
        if (Fill == Palette.SOOT_0)
            canvas.Fill(bar, Fill);
        else
            canvas.Fill(bar, FACES[Fill]);
        canvas.Outline(bar, Fill == Palette.SOOT_0 ? Palette.BRASS.Dark : Palette.INK, 6);
    }
}
