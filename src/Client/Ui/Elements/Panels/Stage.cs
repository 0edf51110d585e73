using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>A panel with a coloured background and rays, for the main thing on a screen.</summary>
public class Stage : Widget
{
    public StageTone Tone { get; set => ChangeLook(ref field, value); }

    /// <summary>The source of the rays, as fractions of width and height.</summary>
    public SKPoint LightAt { get; set => ChangeLook(ref field, value); } = new(0.5f, 0.46f);

    /// <summary>Whether it glows, because it is selected or has a reward to claim.</summary>
    public bool IsReady { get; set => ChangeLook(ref field, value); }

    public float Bite { get; init; } = 54;

    protected SKColor Line => IsReady ? Palette.EMBER.Light : Palette.BRASS.Bright.Fade(Tone == StageTone.SOOT ? 0.55f : 0.9f);

    protected override void Draw(SKCanvas canvas)
    {
        Shape plate = Shapes.Plate(Width, Height, Bite);
        DrawGround(canvas, plate);
        DrawEdge(canvas, plate);
    }

    protected void DrawEdge(SKCanvas canvas, Shape plate)
    {
        canvas.Outline(plate, Palette.INK, 8);
        canvas.Outline(Shapes.Plate(Width, Height, Bite - 6, 16), Line, 4);
    }

    protected void DrawGround(SKCanvas canvas, Shape shape)
    {
        if (IsReady)
            canvas.Glow(shape, Palette.EMBER.Bright, 70, isChosen: true);
        else
            canvas.Drop(shape, Shadow.PANEL);
        LitGround.Draw(canvas, shape, Tone, LightAt);
    }
}
