using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>An outline, with the soft shadows it throws. A shadow is blurred once, small, and stretched from then on.</summary>
public sealed class Shape(SKPath path)
{
    // Pixels of one sigma in the small picture: enough for a smooth edge when it is stretched.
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
            shadows[(blur, color)] = shadow = Blur(area, SOFTNESS / (blur / 2), color);
        return shadow;
    }

    // In full colour: to stretch a picture that holds nothing but alpha takes the software painter twenty times as long.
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
