/*
 * Paints a horizontal brass bar with a round knob at each end and a title plate as a child in the
 * centre. Bar and knobs share the middle line at y = KNOB, and the width is read at each draw, so
 * the right knob follows it.
 */
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>The rod above the <see cref="SeatCloth"/>s of a team, with the team's name in its middle.</summary>
public sealed class Rod : Widget
{
    private const float KNOB = 27, THICKNESS = 30;

    private static readonly Gradient BRASS = new(Palette.BRASS.Light, Palette.BRASS.Bright, Palette.BRASS.Dark);

    private readonly TitlePlate title;

    public Rod()
    {
        Touchable = false;
        Height = 2 * KNOB;
        title = AddChild(new TitlePlate { Place = Place.At(Spot.CENTRE) });
    }

    public string Text
    {
        get => title.Text;
        set => title.Text = value;
    }

    protected override void Draw(SKCanvas canvas)
    {
        // The bar starts at 27 - 15 = 12 and leaves 12 below it, as the rod is 54 high.
        Shape rod = Shapes.Pill(SKRect.Create(0, KNOB - THICKNESS / 2, Width, THICKNESS));
        canvas.Drop(rod, new Shadow(8, 16, SKColors.Black.Fade(0.6f)));
        canvas.Fill(rod, BRASS);
        canvas.Outline(rod, Palette.INK, 5);
        // The knobs come after the bar to cover its ends.
        DrawKnob(canvas, KNOB);
        DrawKnob(canvas, Width - KNOB);
    }

    private static void DrawKnob(SKCanvas canvas, float x)
    {
        Shape knob = Shapes.Disc(new SKPoint(x, KNOB), KNOB);
        canvas.Fill(knob, BRASS);
        canvas.Outline(knob, Palette.INK, 5);
    }
}
