/*
 * Draws a hexagon whose fill and inner line depend on IsReached. Owners set IsReached first and
 * then read Ink for whatever they put on top, as Ink is computed from it.
 */
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>A hexagon on a <see cref="TrackBar"/> that marks the position of a reward.</summary>
public sealed class TrackStop : Widget
{
    private static readonly Gradient FIRE = new(Palette.EMBER.Light, Palette.EMBER.Bright, Palette.EMBER.Base);
    private static readonly Gradient SOOT = new(Palette.SOOT_4, Palette.SOOT_2);

    public TrackStop() => Touchable = false;

    /// <summary>
    /// Set through ChangeLook, not assigned directly, because the drawing depends on it.
    /// </summary>
    public bool IsReached { get; set => ChangeLook(ref field, value); }

    /// <summary>The colour of text on it.</summary>
    public SKColor Ink => IsReached ? Palette.PAPER_INK : Palette.TEXT_QUIET;

    protected override void Draw(SKCanvas canvas)
    {
        // Height alone gives the hexagon its size, while Width just helps to centre it. The inner
        // line is a second hexagon at 82% of that size, about 85 for a height of 104.
        var middle = new SKPoint(Width / 2, Height / 2);
        Shape edge = Shapes.Hexagon(middle, Height);
        canvas.Drop(edge, Shadow.PIECE);
        canvas.Fill(edge, IsReached ? FIRE : SOOT);
        canvas.Outline(edge, Palette.INK, 8);
        canvas.Outline(Shapes.Hexagon(middle, Height * 0.82f), (IsReached ? Palette.EMBER.Deep : Palette.BRASS.Base).Fade(0.5f), 3);
    }
}
