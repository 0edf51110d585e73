/*
 * Draws the parchment behind a mission slot in one of two forms. Draw picks the open sheet or the
 * rolled-up scroll and adds the top roller last, so that it lies over the rest. DrawSheet and
 * DrawRolledUp each place a second roller through DrawRoller, at the lower edge or right below the
 * first. Gradients and the dashed paint are static and shared by all scrolls, so they must not be
 * changed while drawing.
 */
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>The background of a mission slot: an open scroll, or a rolled-up one if there is no mission.</summary>
public sealed class MissionScroll : Widget
{
    public const float WIDTH = 900, HEIGHT = 1440;
    private const float ROLLER = 84, KNOB = 30;

    private static readonly Gradient ROLL = new((0, Palette.VELLUM_DARK), (0.3f, Palette.VELLUM_LIGHT), (1, Palette.VELLUM_SHADE));
    private static readonly Gradient BRASS = new(Palette.BRASS.Light, Palette.BRASS.Base, Palette.BRASS.Dark);
    /// <summary>
    /// Darkens the outer tenth on the left and right and leaves the middle clear, so the sheet
    /// seems to curl at its sides.
    /// </summary>
    private static readonly Gradient CURL = new((0, Palette.PAPER_QUIET.Fade(0.35f)), (0.1f, Palette.PAPER_QUIET.Fade(0)),
        (0.9f, Palette.PAPER_QUIET.Fade(0)), (1, Palette.PAPER_QUIET.Fade(0.35f)));
    private static readonly SKPaint DASHES = new()
    {
        IsAntialias = true, IsStroke = true, StrokeWidth = 4, Color = Palette.BRASS.Base.Fade(0.55f),
        PathEffect = SKPathEffect.CreateDash([26, 20], 0),
    };

    public MissionScroll()
    {
        // Only a background, so it takes no touches.
        Touchable = false;
        Place = Place.Fill();
    }

    public bool IsRolledUp { get; init; }

    /// <summary>Whether the mission is complete. The scroll glows then.</summary>
    public bool IsReady { get; set => ChangeLook(ref field, value); }

    protected override void Draw(SKCanvas canvas)
    {
        if (IsRolledUp)
            DrawRolledUp(canvas);
        else
            DrawSheet(canvas);
        DrawRoller(canvas, 0);
    }

    private void DrawSheet(SKCanvas canvas)
    {
        Shape sheet = Shapes.Plate(Width, Height, 4);
        // The glow is drawn before the vellum, which covers its inner part and leaves the light
        // around the edge. A rolled-up scroll ignores IsReady.
        if (IsReady)
            canvas.Glow(sheet, Palette.EMBER.Bright, 90, isChosen: true);
        canvas.Vellum(sheet);
        canvas.Fill(sheet, CURL.Across(0, Width));
        DrawRoller(canvas, Height);
    }

    private void DrawRolledUp(SKCanvas canvas)
    {
        canvas.Fill(SKRect.Create(Width, Height), Palette.INK.Fade(0.4f));
        canvas.DrawRect(0, 0, Width, Height, DASHES);
        canvas.Rays(new SKPoint(Width / 2, Height * 0.39f), 440, 20, Palette.BRASS.Bright, 0.14f);
        // The rollers are 84 high with centres at 0 and 70, so they overlap by 14, and the top
        // one, drawn later, covers the seam.
        DrawRoller(canvas, 70);
    }

    /// <summary>
    /// The y is the centre line of the roller, which therefore reaches 42 above and below it.
    /// </summary>
    private void DrawRoller(SKCanvas canvas, float y)
    {
        // The knobs come first so that the roller hides their inner edge: the left one spans -74
        // to -14, and the roller starts at -24.
        foreach (float x in (ReadOnlySpan<float>)[-44, Width + 44])
        {
            Shape knob = Shapes.Disc(new SKPoint(x, y), KNOB);
            canvas.Fill(knob, BRASS);
            canvas.Outline(knob, Palette.INK, 6);
        }
        Shape roller = Shapes.Rounded(SKRect.Create(-24, y - ROLLER / 2, Width + 48, ROLLER), 22);
        canvas.Drop(roller, Shadow.PAPER);
        canvas.Fill(roller, ROLL);
        canvas.Grain(roller);
        canvas.Outline(roller, Palette.INK, 6);
    }
}
