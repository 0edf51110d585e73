/*
 * Shows a countdown as a shrinking ring around a number. StartTimer sets the total, Update takes
 * the frame time off until nothing is left, and both go through Show, which keeps number and ring
 * in step. Reaching zero raises no event.
 */
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>A countdown: a ring that gets shorter, with the remaining seconds in its middle.</summary>
public sealed class CircleTimer : Piece
{
    private const float RADIUS = 112;
    private const int NOTCHES = 12;

    private static readonly SKPoint MIDDLE = new(RADIUS, RADIUS);
    private static readonly Gradient SOOT = new(Palette.SOOT_3, Palette.SOOT_1);
    /// <summary>
    /// One paint serves all timers, so changing it for one would change the others.
    /// </summary>
    private static readonly SKPaint RING = new() { IsAntialias = true, IsStroke = true, StrokeWidth = RADIUS * 0.18f, Color = Palette.EMBER.Bright };

    public readonly Label label = new() { Format = TextStyle.Display(RADIUS * 0.8f).Centred, Place = Place.Fill(36) };

    private float totalSeconds, seconds;

    public CircleTimer() : base(2 * RADIUS, 2 * RADIUS)
    {
        Touchable = false;
        Parts.AddChild(label);
    }

    /// <summary>The remaining share of the ring, from 1 to 0.</summary>
    public float Fill => totalSeconds <= 0 ? 0 : seconds / totalSeconds;

    public void StartTimer(float seconds)
    {
        totalSeconds = seconds;
        Show(seconds);
    }

    protected override void Update()
    {
        if (seconds > 0)
            Show(MathF.Max(0, seconds - GameTime.Delta));
    }

    protected override void DrawPiece(SKCanvas canvas)
    {
        Shape edge = Shapes.Disc(MIDDLE, RADIUS), face = Shapes.Disc(MIDDLE, RADIUS * 0.7f);
        canvas.Drop(edge, Shadow.PAPER);
        canvas.Fill(edge, Palette.INK);
        canvas.Fill(face, SOOT);
        // Starts at the top and runs clockwise: with 3 of 12 seconds left, Fill is 0.25 and the
        // arc 90 degrees.
        canvas.DrawArc(Shapes.Disc(MIDDLE, RADIUS * 0.84f).Bounds, -90, 360 * Fill, false, RING);
        canvas.Outline(face, Palette.BRASS.Base.Fade(0.8f), 3);
        canvas.Outline(edge, Palette.BRASS.Base, 5);
        canvas.Translate(MIDDLE);
        for (int i = 0; i < NOTCHES; i++)
        {
            // Ink bars from 0.72 to 0.95 of the radius cut right across the ring, which spans 0.75
            // to 0.93.
            canvas.Fill(SKRect.Create(-2.5f, -RADIUS * 0.95f, 5, RADIUS * 0.23f), Palette.INK);
            canvas.RotateDegrees(360f / NOTCHES);
        }
    }

    private void Show(float left)
    {
        // Rounded up, so 2.3 seconds read 3 and 0 appears only at the end. It compares with the
        // old seconds and so must come before they are changed; the empty label covers the first
        // call.
        if (MathF.Ceiling(left) != MathF.Ceiling(seconds) || label.Text.Length == 0)
            label.Text = Formats.Number((long)MathF.Ceiling(left));
        ChangeLook(ref seconds, left);
    }
}
