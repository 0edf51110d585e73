using System.Numerics;
using SkiaSharp;

namespace EmberAndOath.Engine;

/// <summary>Lets the objects below its own show and be touched only within its rectangle. Touches don't heed radius and margin.</summary>
public sealed class Mask : Component
{
    private float radius;
    private Edges margin;

    public float Radius
    {
        get => radius;
        set
        {
            radius = value;
            SceneObject?.Rect?.LookChanged();
        }
    }

    /// <summary>Room beyond the rectangle that still shows, for shadows and glows at the edge.</summary>
    public Edges Margin
    {
        get => margin;
        set
        {
            margin = value;
            SceneObject?.Rect?.LookChanged();
        }
    }

    internal bool Contains(Vector2 local) => SceneObject.Rect!.Contains(local);

    /// <summary>Clips a canvas whose origin is the pivot.</summary>
    internal void Clip(SKCanvas canvas)
    {
        RectTransform rect = SceneObject.Rect!;
        var bounds = new SKRect(rect.Min.X - margin.Left, -rect.Max.Y - margin.Top, rect.Max.X + margin.Right, -rect.Min.Y + margin.Bottom);
        if (radius <= 0)
        {
            canvas.ClipRect(bounds, antialias: true);
            return;
        }

        using var rounded = new SKRoundRect(bounds, radius);
        canvas.ClipRoundRect(rounded, antialias: true);
    }
}

/// <summary>A cover over everything but a hole, which shows what the player should look at. It takes no touches.</summary>
public sealed class HoleCover : Widget
{
    private SKRect hole;
    private float radius;

    public HoleCover() => Touchable = false;

    /// <summary>The opening, from the cover's top left corner.</summary>
    public SKRect Hole
    {
        get => hole;
        set => ChangeLook(ref hole, value);
    }

    public float Radius
    {
        get => radius;
        set => ChangeLook(ref radius, value);
    }

    protected override void Draw(SKCanvas canvas)
    {
        using var builder = new SKPathBuilder { FillType = SKPathFillType.EvenOdd };
        builder.AddRect(SKRect.Create(Width, Height));
        if (radius > 0)
            builder.AddRoundRect(new SKRoundRect(hole, radius));
        else
            builder.AddRect(hole);

        using SKPath path = builder.Detach();
        using var paint = new SKPaint { IsAntialias = true, ColorF = ClampedColor };
        canvas.DrawPath(path, paint);
    }
}
