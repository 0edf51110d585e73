/*
 * Paints the background of a played action in layers, from the glow at the bottom to the outlines
 * on top. The colour gradient is kept in a field and made anew by Dye only when the player's
 * colour changes, while Draw fits it to the present width.
 */
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>The ground of a played action: its player's colour and pattern at the left, darker where the text stands.</summary>
public sealed class TintedRow : Widget
{
    private const float BITE = 18, EDGE = 84;

    private ColorType color = ColorType.NEUTRAL;
    private bool isNow;
    private Gradient dye = null!;

    public TintedRow()
    {
        // Dye must run here too: the colour starts as neutral, so setting it to neutral is no
        // change and would leave Draw without a gradient.
        Touchable = false;
        Dye();
    }

    public ColorType PlayerColor
    {
        get => color;
        set
        {
            if (ChangeLook(ref color, value))
                Dye();
        }
    }

    /// <summary>Whether the action is being played.</summary>
    public bool IsNow
    {
        get => isNow;
        set => ChangeLook(ref isNow, value);
    }

    protected override void Draw(SKCanvas canvas)
    {
        Shape plate = Shapes.Plate(Width, Height, BITE);
        if (isNow)
            canvas.Drop(plate, Shadow.Glow(Palette.EMBER.Bright, 44, 0.9f));
        canvas.Fill(plate, Palette.SOOT_1);
        canvas.Fill(plate, dye.Across(0, Width));
        // The clip keeps the pattern within the left 84 units. It must be restored before the
        // dividing line and the outlines, which reach beyond it.
        canvas.Save();
        canvas.ClipRect(SKRect.Create(EDGE, Height));
        canvas.Fill(plate, PlayerPaint.Of(color).Pattern(0.42f));
        canvas.Restore();
        canvas.Fill(SKRect.Create(EDGE, 0, 3, Height), Palette.INK.Fade(0.55f));
        canvas.Outline(plate, Palette.INK, 6);
        SKColor line = isNow ? Palette.EMBER.Light : PlayerPaint.Of(color).Land.Fade(0.5f);
        canvas.Outline(Shapes.Plate(Width, Height, BITE - 3, 8), line, isNow ? 4 : 3);
    }

    private void Dye()
    {
        PlayerPaint look = PlayerPaint.Of(color);
        SKColor dark = look.Land.Mix(look.Dark, 0.4f);
        // Stops are fractions of the width: in a row 1000 wide, they lie at 0, 200, 460 and 1000.
        dye = new Gradient((0, look.Land), (0.2f, dark), (0.46f, dark.Mix(Palette.SOOT_1, 0.62f)), (1, dark.Mix(Palette.SOOT_1, 0.72f)));
    }
}
