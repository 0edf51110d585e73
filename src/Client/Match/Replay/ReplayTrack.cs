/*
 * Draws the progress of a replay as a row of hexagons on a line, all derived from Progress, which
 * ReplayView.Show sets. Step and MiddleOf turn a round's index into a point, and later shapes
 * cover earlier ones: cold line, glowing line, marks, then the large mark.
 */
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>A mark for each round of a replay. Those of played rounds glow, and that of the current one is larger.</summary>
public sealed class ReplayTrack : Widget
{
    private const float MARK = 56, PRESENT = 104, LINE = 20;

    private static readonly Gradient GLOWING = new(Palette.EMBER.Light, Palette.EMBER.Base), COLD = new(Palette.SOOT_4, Palette.SOOT_2);

    public ReplayTrack() => Touchable = false;

    public (int Position, int Rounds) Progress { get; set => ChangeLook(ref field, value); }

    /// <summary>
    /// Half of PRESENT stays free at both ends, so the large mark fits there too. A width of 1500
    /// with 40 rounds gives 1396 / 39 = 35.8, and marks of 28.6 instead of 56. Max avoids a
    /// division by zero for a single round.
    /// </summary>
    private float Step => (Width - PRESENT) / Math.Max(1, Progress.Rounds - 1);

    protected override void Draw(SKCanvas canvas)
    {
        (int position, int rounds) = Progress;
        if (rounds == 0)
            return;

        DrawLine(canvas, rounds - 1, COLD);
        // At the end position equals rounds, one more than the last index.
        DrawLine(canvas, Math.Min(position, rounds - 1), GLOWING);
        for (int round = 0; round < rounds; round++)
        {
            Shape mark = Shapes.Hexagon(MiddleOf(round), MathF.Min(MARK, Step * 0.8f));
            canvas.Fill(mark, round < position ? GLOWING : COLD);
            canvas.Outline(mark, round < position ? Palette.INK : Palette.BRASS.Base.Fade(0.7f), 3);
        }

        // After the last round none is left to play.
        if (position >= rounds)
            return;

        Shape present = Shapes.Hexagon(MiddleOf(position), PRESENT);
        canvas.Glow(present, Palette.EMBER.Bright, 40, isChosen: false);
        canvas.Vellum(present);
        canvas.Symbol(Artwork.Symbol("Attack"), MiddleOf(position), PRESENT * 0.62f, Palette.PAPER_INK);
    }

    private SKPoint MiddleOf(int round) => new(PRESENT / 2 + round * Step, Height / 2);

    private void DrawLine(SKCanvas canvas, int toRound, Gradient face)
    {
        Shape line = Shapes.Pill(new SKRect(MiddleOf(0).X - LINE / 2, (Height - LINE) / 2, MiddleOf(toRound).X + LINE / 2, (Height + LINE) / 2));
        canvas.Fill(line, face);
        canvas.Outline(line, Palette.INK, 4);
    }
}
