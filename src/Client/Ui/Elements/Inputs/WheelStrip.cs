using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>The background of the wheel that chooses a number of troops: a ruler that moves with the numbers.</summary>
public sealed class WheelStrip : Widget
{
    public const float HEIGHT = 190;

    /// <summary>The distance between two numbers.</summary>
    public const float STEP = 150;

    private const float BITE = 30;
    private const int TICKS_PER_STEP = 5;

    private static readonly SKColor SHADE = Palette.Rgb(0x3C2312);
    private static readonly Gradient ENDS = new((0, SHADE.Fade(0.75f)), (0.25f, SHADE.Fade(0)), (0.75f, SHADE.Fade(0)), (1, SHADE.Fade(0.75f)));

    private float roll;

    public WheelStrip() => Height = HEIGHT;

    /// <summary>The distance by which the ruler has moved to the left.</summary>
    public float Roll
    {
        get => roll;
        set => ChangeLook(ref roll, value);
    }

    /// <summary>The format of a number. Numbers get smaller and paler with their distance from the chosen one.</summary>
    public static TextFormat NumberFormat(float steps, int digits = 2) =>
        TextStyle.Body((84 - MathF.Min(4, steps) * 6) * (digits > 2 ? 0.75f : 1), 700)
            .In(Palette.PAPER_INK.Fade(MathF.Max(0.25f, 0.85f - steps * 0.14f))).Centred;

    protected override void Draw(SKCanvas canvas)
    {
        Shape plate = Shapes.Plate(Width, Height, BITE);
        canvas.Vellum(plate);
        const float GAP = STEP / TICKS_PER_STEP;
        int first = (int)MathF.Ceiling((roll + BITE - Width / 2) / GAP), last = (int)MathF.Floor((roll - BITE + Width / 2) / GAP);
        for (int tick = first; tick <= last; tick++)
        {
            float x = Width / 2 + tick * GAP - roll, length = tick % TICKS_PER_STEP == 0 ? 24 : 12;
            canvas.Fill(SKRect.Create(x - 1.5f, 10, 3, length), Palette.PAPER_QUIET.Fade(0.55f));
            canvas.Fill(SKRect.Create(x - 1.5f, Height - 10 - length, 3, length), Palette.PAPER_QUIET.Fade(0.55f));
        }

        canvas.Fill(plate, ENDS.Across(0, Width));
        canvas.Outline(plate, Palette.INK, 5);
    }
}
