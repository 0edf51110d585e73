/*
 * Draws a flat cylinder from two equal ovals, one below the other. Size fixes the proportions, and
 * Draw derives all positions from Width. While IsReady is set, ember colours replace both the
 * Metal and the dark top.
 */
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>The plinth under a reward. It glows while the reward can be claimed.</summary>
public sealed class Plinth : Widget
{
    private const float SIDE = 0.06f, TOP = 0.3f;

    private static readonly Gradient SOOT = new(Palette.SOOT_2, Palette.SOOT_4);
    private static readonly Gradient FIRE = new(Palette.EMBER.Bright, Palette.EMBER.Light, Palette.EMBER.Base);
    private static readonly Cache<Accent, Gradient> SIDES = new(12, metal => new Gradient(metal.Dark, metal.Base, metal.Deep));

    public Plinth()
    {
        Touchable = false;
        Size = 420;
    }

    /// <summary>The width. Setting it changes the height, too.</summary>
    public float Size
    {
        // The height is the top oval plus the visible side: a width of 470 gives 470 * 0.36 =
        // 169.2.
        set => (Width, Height) = (value, value * (TOP + SIDE));
    }

    public bool IsReady { get; set => ChangeLook(ref field, value); }

    public Accent Metal { get; set => ChangeLook(ref field, value); } = Palette.BRASS;

    protected override void Draw(SKCanvas canvas)
    {
        var room = SKRect.Create(Width, Width * TOP);
        Accent metal = IsReady ? Palette.EMBER : Metal;
        // The side is the top's oval moved down by 6% of the width. The top is painted over it
        // later, so only a crescent remains as the rim.
        Shape side = Shapes.Oval(SKRect.Create(0, Width * SIDE, room.Width, room.Height)), top = Shapes.Oval(room);
        canvas.Drop(side, new Shadow(Width * 0.04f, Width * 0.08f, SKColors.Black.Fade(0.6f)));
        canvas.Fill(side, SIDES[metal].Across(0, Width));
        canvas.Outline(side, Palette.INK, 7);
        canvas.Fill(top, IsReady ? FIRE.Across(0, Width) : SOOT.Down(0, room.Height));
        canvas.Outline(top, Palette.INK, 6);
        // Shrinks the rectangle in place for the inner ring, so it must come after the uses of
        // room above. At a width of 470 it loses 32.9 at the left and right and 14.1 at the top
        // and bottom.
        room.Inflate(-room.Width * 0.07f, -room.Height * 0.1f);
        canvas.Outline(Shapes.Oval(room), (IsReady ? metal.Dark : metal.Bright).Fade(0.7f), 3);
    }
}
