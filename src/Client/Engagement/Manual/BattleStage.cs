/*
 * Paints the stage in layers on one plate shape: the ground, the two sides' colours, a dark foot
 * and finally the edge, which must come last to stay uncovered.
 */
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>The background of the example battle: blue on the attacker's side, red on the defender's.</summary>
public sealed class BattleStage : Stage
{
    private static readonly SKColor BLUE = Palette.SKY.Dark, RED = Palette.WAX.Dark;
    /// <summary>
    /// Both colours are faint around the middle and change over between 45% and 55% of the width.
    /// </summary>
    private static readonly Gradient SIDES = new((0, BLUE.Fade(0.85f)), (0.45f, BLUE.Fade(0.1f)), (0.55f, RED.Fade(0.25f)), (1, RED.Fade(0.95f)));
    private static readonly Gradient FOOT = new(Palette.INK.Fade(0), Palette.INK.Fade(0.85f));

    public BattleStage()
    {
        Tone = StageTone.TEAL;
        LightAt = new SKPoint(0.5f, 0.4f);
    }

    protected override void Draw(SKCanvas canvas)
    {
        Shape plate = Shapes.Plate(Width, Height, Bite);
        DrawGround(canvas, plate);
        canvas.Fill(plate, SIDES.Across(0, Width));
        canvas.Fill(plate, FOOT.Down(Height * 0.48f, Height * 0.72f));
        DrawEdge(canvas, plate);
    }
}
