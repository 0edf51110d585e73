using SkiaSharp;

namespace EmberAndOath.Client;

public enum FieldState { REST, FOCUS, ERROR, DISABLED }

/// <summary>The dark ground on which text is typed, with a line that says what it is up to.</summary>
public sealed class FieldFrame : Widget
{
    public const float HEIGHT = 96, MARGIN = 36;

    private const float BITE = 16;

    private static readonly Gradient HOLLOW = new(SKColors.Black.Fade(0.6f), SKColors.Black.Fade(0));

    private FieldState state;

    public FieldFrame() => Height = HEIGHT;

    public FieldState State
    {
        get => state;
        set => ChangeLook(ref state, value);
    }

    /// <summary>What is typed in a field of the usual height.</summary>
    public static TextFormat TextFormat { get; } = TextStyle.Body(40, 500) with { MinSize = 0 };

    protected override void Draw(SKCanvas canvas)
    {
        Shape plate = Shapes.Plate(Width, Height, BITE);
        canvas.Fill(plate, state == FieldState.DISABLED ? Palette.SOOT_1.Fade(0.7f) : Palette.INK);
        canvas.Fill(plate, HOLLOW.Down(0, 24));
        canvas.Outline(plate, Palette.INK, 6);
        Shape line = Shapes.Plate(Width, Height, BITE - 2, 5);
        if (state == FieldState.FOCUS)
            canvas.Outline(line, Palette.EMBER.Bright, 5);
        else if (state == FieldState.ERROR)
            canvas.Outline(line, Palette.WAX.Bright, 5);
        else
            canvas.Outline(line, Palette.BRASS.Base.Fade(state == FieldState.DISABLED ? 0.25f : 0.6f), 3);
    }
}
