using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>
/// A pattern of fine strokes. Each plain player colour has its own, so that players' lands don't only differ in colour. The
/// pattern is drawn on a small tile that repeats without a seam.
/// </summary>
public sealed class Engraving
{
    public static readonly Engraving NONE = new(1, _ => { });
    public static readonly Engraving UPRIGHT = new(15, pen => pen.Line(7.5f, 0, 7.5f, 15));
    public static readonly Engraving LEVEL = new(15, pen => pen.Line(0, 7.5f, 15, 7.5f));
    public static readonly Engraving FALLING = new(21, pen => pen.Falling(21));
    public static readonly Engraving RISING = new(21, pen => pen.Rising(21));
    public static readonly Engraving CROSSED = new(21, pen =>
    {
        pen.Falling(21);
        pen.Rising(21);
    });
    public static readonly Engraving WIDE_FALLING = new(34, pen => pen.Falling(34), strokeWidth: 5);
    public static readonly Engraving DOTS = new(30, pen =>
    {
        pen.Dot(7.5f, 7.5f);
        pen.Dot(22.5f, 22.5f);
    });
    public static readonly Engraving LEVEL_DASHES = new(30, pen =>
    {
        pen.Line(2, 7.5f, 14, 7.5f);
        pen.Line(17, 22.5f, 29, 22.5f);
    });
    public static readonly Engraving UPRIGHT_DASHES = new(30, pen =>
    {
        pen.Line(7.5f, 2, 7.5f, 14);
        pen.Line(22.5f, 17, 22.5f, 29);
    });

    private static readonly SKSamplingOptions SMOOTH = new(SKFilterMode.Linear, SKMipmapMode.Linear);

    private readonly Cache<(SKColor Color, float Scale), SKShader> shaders;
    private readonly float size;

    private Engraving(float size, Action<Pen> draw, float strokeWidth = 3)
    {
        this.size = size;
        shaders = new(30, look =>
        {
            using var tile = new SKBitmap(new SKImageInfo((int)size, (int)size));
            using var canvas = new SKCanvas(tile);
            using var paint = new SKPaint { IsAntialias = true, IsStroke = true, StrokeWidth = strokeWidth, Color = look.Color };
            draw(new Pen(canvas, paint));
            using SKImage image = SKImage.FromBitmap(tile);
            return image.ToShader(SKShaderTileMode.Repeat, SKShaderTileMode.Repeat, SMOOTH, SKMatrix.CreateScale(look.Scale, look.Scale));
        });
    }

    public SKShader In(SKColor color, float scale = 1) => shaders[(color, scale)];

    /// <summary>Scales the pattern a little, so that it repeats without a seam after this many units.</summary>
    public SKShader Repeating(SKColor color, float length) => In(color, length / MathF.Round(length / size) / size);

    private readonly record struct Pen(SKCanvas Canvas, SKPaint Paint)
    {
        public void Line(float x, float y, float endX, float endY) => Canvas.DrawLine(x, y, endX, endY, Paint);

        // Also draws the lines of the neighbouring tiles, which cross the corners of this one.
        public void Falling(float size)
        {
            for (int i = -1; i <= 1; i++)
                Line(i * size - size, -size, i * size + 2 * size, 2 * size);
        }

        public void Rising(float size)
        {
            for (int i = -1; i <= 1; i++)
                Line(i * size - size, 2 * size, i * size + 2 * size, -size);
        }

        public void Dot(float x, float y)
        {
            Paint.IsStroke = false;
            Canvas.DrawCircle(x, y, 3.4f, Paint);
        }
    }
}
