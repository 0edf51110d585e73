using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>A strip in a player's colour and pattern, at the edge of the player's row.</summary>
public sealed class ColorStrip : Widget
{
    private ColorType color = ColorType.NEUTRAL;

    public ColorStrip()
    {
        Touchable = false;
        Width = 44;
    }

    public ColorType PlayerColor
    {
        get => color;
        set => ChangeLook(ref color, value);
    }

    protected override void Draw(SKCanvas canvas)
    {
        PlayerPaint look = PlayerPaint.Of(color);
        Shape plate = Shapes.Plate(Width, Height, 10);
        canvas.Fill(plate, look.LandGround);
        canvas.Fill(plate, look.Pattern(0.42f));
        canvas.Outline(plate, Palette.INK, 5);
    }
}
