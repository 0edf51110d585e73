/*
 * Paints a pill with a round knob that sits at the right when the switch is on and at the left
 * when it is off. The base class holds the value and the state, and a change of either just asks
 * for a redraw. Draw works with the constants for width and height, so another size of the widget
 * doesn't scale the picture.
 */
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>
/// A switch. When it is on, it has a check mark as well as another colour, for players who can't tell the colours apart.
/// </summary>
public sealed class ToggleSwitch : Toggle
{
    private const float WIDTH = 168, HEIGHT = 88;

    private static readonly Gradient ON = new(Palette.VERDIGRIS.Dark, Palette.VERDIGRIS.Base);
    private static readonly Gradient KNOB = new(Palette.Rgb(0xFFF6E0), Palette.VELLUM_DARK, Palette.VELLUM_SHADE);

    public ToggleSwitch()
    {
        SceneObject.Add(new PlayButtonSound { buttonStyle = PlayButtonSound.KNOB });
        Width = WIDTH;
        Height = HEIGHT;
    }

    protected override void StateChanged(ControlState state) => Redraw();

    protected override void ValueChanged(bool value) => Redraw();

    protected override void Draw(SKCanvas canvas)
    {
        bool isDisabled = State == ControlState.DISABLED;
        Shape groove = Shapes.Pill(SKRect.Create(WIDTH, HEIGHT));
        // Disabled comes before on, so the groove loses its green, but the place of the knob and
        // the check mark still tell the value.
        if (isDisabled || !IsOn)
            canvas.Fill(groove, isDisabled ? Palette.DISABLED.Dark : Palette.SOOT_0);
        else
            canvas.Fill(groove, ON);
        canvas.Outline(groove, Palette.INK, 6);
        SKColor line = IsOn ? Palette.VERDIGRIS.Light : Palette.BRASS.Base;
        canvas.Outline(Shapes.Pill(new SKRect(6, 6, WIDTH - 6, HEIGHT - 6)),
            line.Fade(isDisabled ? 0.2f : State == ControlState.HOVER ? 1 : 0.55f), 3);
        // The middle of the knob is at 44 when off and at 168 - 44 = 124 when on, so it fills the
        // round end of the groove evenly.
        DrawKnob(canvas, new SKPoint(IsOn ? WIDTH - HEIGHT / 2 : HEIGHT / 2, HEIGHT / 2), isDisabled);
        if (State == ControlState.FOCUSED)
            canvas.Outline(Shapes.Pill(new SKRect(-12, -12, WIDTH + 12, HEIGHT + 12)), Palette.VALUE, 5);
    }

    private void DrawKnob(SKCanvas canvas, SKPoint middle, bool isDisabled)
    {
        // The radii are 35.2 and 31.7, so about 3.5 of the ink stays visible as a rim around the
        // face.
        Shape edge = Shapes.Disc(middle, HEIGHT * 0.4f), face = Shapes.Disc(middle, HEIGHT * 0.36f);
        canvas.Drop(edge, new Shadow(5, 10, SKColors.Black.Fade(0.6f)));
        canvas.Fill(edge, Palette.INK);
        if (isDisabled)
            canvas.Fill(face, Palette.DISABLED.Light);
        else
            canvas.Fill(face, KNOB);
        if (IsOn)
            canvas.Symbol(Artwork.Symbol("Accept"), middle, HEIGHT * 0.42f, isDisabled ? Palette.DISABLED.Dark : Palette.VERDIGRIS.Dark);
    }
}
