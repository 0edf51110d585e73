/*
 * Paints a track, its filled part and a hexagonal knob at the place that follows from Share, which
 * the base class supplies along with the state. The knob stays inside the widget, so its middle
 * moves over the width less one knob. Nothing is kept here between two paintings, and a change of
 * state just asks for a new one.
 */
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>Sets a number by moving a knob.</summary>
public sealed class Slider : RangeControl
{
    private const float KNOB = 84, TRACK = 28;

    private static readonly Gradient FILL = new(Palette.EMBER.Base.Mix(SKColors.White, 0.4f), Palette.EMBER.Base, Palette.EMBER.Dark);
    private static readonly Gradient FACE = new(Palette.Rgb(0xFFF6E0), Palette.VELLUM_DARK, Palette.VELLUM_SHADE);

    public Slider()
    {
        SceneObject.Add(new PlayButtonSound { buttonStyle = PlayButtonSound.KNOB });
        Height = KNOB;
    }

    /// <summary>
    /// Draw takes the same KNOB off the width, so the two must agree for the knob to stay under the
    /// pointer.
    /// </summary>
    protected override float KnobWidth => KNOB;

    protected override void StateChanged(ControlState state) => Redraw();

    protected override void Draw(SKCanvas canvas)
    {
        // At a width of 500 the middle of the knob goes from 42 at share 0 to 458 at share 1.
        float middle = Height / 2, x = KNOB / 2 + (Width - KNOB) * Share;
        bool isDisabled = State == ControlState.DISABLED;
        Shape track = Shapes.Pill(new SKRect(0, middle - TRACK / 2, Width, middle + TRACK / 2));
        canvas.Fill(track, Palette.PITCH.Fade(0.85f));
        // The lower limit matters if the widget is narrower than the knob. At width 0 and share 1,
        // x would be -42 and the pill would be turned inside out.
        Shape fill = Shapes.Pill(new SKRect(0, middle - TRACK / 2, MathF.Max(TRACK, x), middle + TRACK / 2));
        if (!isDisabled)
            canvas.Fill(fill, FILL);
        // Also done when disabled, so the share stays faintly visible without its colour.
        canvas.Engrave(fill, TRACK * 0.5f, 2, SKColors.Black.Fade(0.2f));
        canvas.Outline(track, Palette.INK, 5);

        Shape knob = Shapes.Hexagon(new SKPoint(x, middle), KNOB), face = Shapes.Hexagon(new SKPoint(x, middle), KNOB - 8);
        bool isPointedAt = State is ControlState.HOVER or ControlState.PRESSED;
        canvas.Drop(knob, isPointedAt ? Shadow.Glow(Palette.EMBER.Bright, 34, 0.8f) : new Shadow(6, 12, SKColors.Black.Fade(0.6f)));
        canvas.Fill(knob, Palette.INK);
        if (isDisabled)
            canvas.Fill(face, Palette.DISABLED.Light);
        else
            canvas.Fill(face, FACE);
        for (int i = -1; i <= 1; i++)
            canvas.Fill(SKRect.Create(x + i * 12 - 2, middle - 16, 4, 32), Palette.PAPER_QUIET);
        if (State == ControlState.FOCUSED)
            canvas.Outline(Shapes.Hexagon(new SKPoint(x, middle), KNOB + 20), Palette.VALUE, 5);
    }
}
