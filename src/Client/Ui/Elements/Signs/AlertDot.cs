using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>An exclamation mark at the upper right corner of its parent, which needs attention.</summary>
public sealed class AlertDot : Widget
{
    private const float RADIUS = 44;

    private static readonly SealWax WAX = new(Palette.WAX);

    public AlertDot()
    {
        Touchable = false;
        AddChild(new Label { Text = "!", Format = TextStyle.Display(58).Centred with { Weight = 900 }, Place = Place.Fill() });
        Place = Place.At(Spot.TOP_RIGHT, -24, -24, 2 * RADIUS, 2 * RADIUS);
    }

    protected override void Draw(SKCanvas canvas)
    {
        var middle = new SKPoint(RADIUS, RADIUS);
        WAX.Draw(canvas, Shapes.Seal(middle, RADIUS, 5), middle, RADIUS);
    }
}
