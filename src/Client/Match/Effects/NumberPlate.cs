using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>
/// The dark background of a number on the map, with an edge in its player's colour. It keeps the number readable among chips and explosions.
/// </summary>
public sealed class NumberPlate : Widget
{
    private ColorType color = ColorType.NEUTRAL;

    public NumberPlate() => Touchable = false;

    public ColorType PlayerColor { get => color; set => ChangeLook(ref color, value); }

    protected override void Draw(SKCanvas canvas)
    {
        Shape pill = Shapes.Pill(SKRect.Create(Width, Height));
        canvas.Fill(pill, PlayerPaint.Of(color).Dark.Mix(Palette.INK, 0.7f));
        canvas.Outline(pill, Palette.INK, 16);
        canvas.Outline(pill, PlayerPaint.Of(color).Base, 7);
    }
}
