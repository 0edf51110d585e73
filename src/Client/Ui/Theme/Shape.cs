using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>An outline with its shadows. A shadow is blurred once as a small image, which is stretched when it is drawn.</summary>
public sealed class Shape(SKPath path)
{
    // The sigma of the blur in pixels of the small image: enough for a smooth edge when it is stretched.
    private const float SOFTNESS = 4;

    private readonly Dictionary<(float, SKColor), SKImage> shadows = [];

    public SKPath Path => path;

    public SKRect Bounds { get; } = path.TightBounds;

    /// <summary>The blurred shape, and the rectangle that it covers.</summary>
    public SKImage Blurred(float blur, SKColor color, out SKRect area)
    {
        area = Bounds;
        area.Inflate(blur * 1.5f, blur * 1.5f);
        if (!shadows.TryGetValue((blur, color), out SKImage? shadow))
        {
            shadow = Blur(area, SOFTNESS / (blur / 2), color);
            shadows.Add((blur, color), shadow);
        }

        return shadow;
    }

    // The image has colours and not only alpha, which would take twenty times as long to stretch without a graphics processor.
    private SKImage Blur(SKRect area, float scale, SKColor color)
    {
        var size = new SKImageInfo((int)MathF.Ceiling(area.Width * scale), (int)MathF.Ceiling(area.Height * scale));
        using SKSurface surface = SKSurface.Create(size);
        using SKMaskFilter soft = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, SOFTNESS / scale);
        using var paint = new SKPaint { IsAntialias = true, MaskFilter = soft, Color = color };
        surface.Canvas.Scale(size.Width / area.Width, size.Height / area.Height);
        surface.Canvas.Translate(-area.Left, -area.Top);
        surface.Canvas.DrawPath(path, paint);
        return surface.Snapshot();
    }
}
