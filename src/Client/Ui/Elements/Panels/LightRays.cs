using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>Rays of light behind something important, such as a chest or an offer.</summary>
public sealed class LightRays : Widget
{
    private const int RAYS = 24;
    private const float PANEL_BITE = 60;

    private Spot source = Spot.CENTRE;

    public LightRays()
    {
        Touchable = false;
        Color = Palette.BRASS.Bright.Fade(0.2f);
    }

    /// <summary>
    /// The point from which the rays come: the middle, or the middle of an edge. In the latter case they are clipped to a
    /// panel's shape.
    /// </summary>
    public Spot Source
    {
        get => source;
        set => ChangeLook(ref source, value);
    }

    protected override void Draw(SKCanvas canvas)
    {
        var middle = new SKPoint(Width * ((int)source % 3) / 2, Height * ((int)source / 3) / 2);
        float radius = source == Spot.CENTRE ? MathF.Min(Width, Height) / 2 : MathF.Max(Height, Width / 2);
        canvas.Save();
        if (source != Spot.CENTRE)
            canvas.ClipPath(Shapes.Plate(Width, Height, PANEL_BITE).Path, antialias: true);
        canvas.Rays(middle, radius, RAYS, (SKColor)ClampedColor, ClampedColor.Alpha);
        canvas.Restore();
    }
}
