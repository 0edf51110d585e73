using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>
/// Draws fills, lines, shadows, grain and engraving on a canvas. The <see cref="SKPaint"/> objects are shared, as everything
/// is drawn on one thread.
/// </summary>
public static class Painting
{
    private static readonly SKSamplingOptions SMOOTH = new(SKFilterMode.Linear, SKMipmapMode.Linear);
    private static readonly SKSamplingOptions STRETCHED = new(SKFilterMode.Linear);
    private static readonly SKPaint FILL = new() { IsAntialias = true };
    private static readonly SKPaint LINE = new() { IsAntialias = true, IsStroke = true, StrokeJoin = SKStrokeJoin.Round };
    private static readonly SKPath ARROW = SKPath.ParseSvgPathData("M-0.5 -0.27 H0.5 L0 0.27 Z")!;
    private static readonly SKPath GLINT = SKPath.ParseSvgPathData("M0 -1Q0 0 .75 0Q0 0 0 1Q0 0 -.75 0Q0 0 0 -1Z")!;
    private static readonly SKPaint GRAIN = new() { IsAntialias = true, Shader = MakeGrain() };
    private static readonly Cache<SKColor, SKColorFilter> TINTS = new(200, color => SKColorFilter.CreateBlendMode(color, SKBlendMode.SrcIn));

    private static readonly Cache<SKColor, Gradient> LIGHTS = new(
        60, color => new Gradient((0, color), (0.6f, color.Fade(color.Alpha / 255f * 0.8f)), (1, color.Fade(0))));
    private static readonly Cache<int, SKPath> RAYS = new(20, MakeRays);

    extension(SKCanvas canvas)
    {
        public void Fill(Shape shape, SKColor color)
        {
            FILL.Color = color;
            canvas.DrawPath(shape.Path, FILL);
        }

        public void Fill(SKPath path, SKColor color)
        {
            FILL.Color = color;
            canvas.DrawPath(path, FILL);
        }

        /// <summary>The gradient runs from the top of the shape to its bottom.</summary>
        public void Fill(Shape shape, Gradient gradient) => canvas.Fill(shape, gradient.Down(shape.Bounds.Top, shape.Bounds.Bottom));

        public void Fill(Shape shape, SKShader shader)
        {
            FILL.Color = SKColors.Black;
            FILL.Shader = shader;
            canvas.DrawPath(shape.Path, FILL);
            FILL.Shader = null;
        }

        public void Fill(SKRect room, SKColor color)
        {
            FILL.Color = color;
            canvas.DrawRect(room, FILL);
        }

        public void Fill(SKRect room, SKShader shader)
        {
            FILL.Color = SKColors.Black;
            FILL.Shader = shader;
            canvas.DrawRect(room, FILL);
            FILL.Shader = null;
        }

        public void Outline(Shape shape, SKColor color, float width)
        {
            LINE.Color = color;
            LINE.StrokeWidth = width;
            canvas.DrawPath(shape.Path, LINE);
        }

        /// <summary>Draws only the shadow. The shape must be drawn afterwards, as it covers the middle of the shadow.</summary>
        public void Drop(Shape shape, Shadow shadow)
        {
            SKImage image = shape.Blurred(shadow.Blur, shadow.Color, out SKRect area);
            area.Offset(0, shadow.Drop);
            FILL.Color = SKColors.Black;
            canvas.DrawImage(image, area, STRETCHED, FILL);
        }

        /// <summary>Draws a glow around a shape. It is drawn twice if the element is selected, as one glow is too faint.</summary>
        public void Glow(Shape shape, SKColor color, float blur, bool isChosen)
        {
            canvas.Drop(shape, Shadow.Glow(color, blur, isChosen ? 0.95f : 0.6f));
            if (isChosen)
                canvas.Drop(shape, Shadow.Glow(color, blur, 0.95f));
        }

        /// <summary>Adds fine noise to a surface, so that it looks like real material.</summary>
        public void Grain(Shape shape) => canvas.DrawPath(shape.Path, GRAIN);

        public void Grain(SKRect room) => canvas.DrawRect(room, GRAIN);

        /// <summary>Draws diagonal lines, like the shading of a woodcut.</summary>
        public void Engrave(Shape shape, float gap, float width, SKColor color)
        {
            SKRect bounds = shape.Bounds;
            canvas.Save();
            canvas.ClipPath(shape.Path, antialias: true);
            LINE.Color = color;
            LINE.StrokeWidth = width;
            for (float x = bounds.Left; x < bounds.Right + bounds.Height; x += gap)
                canvas.DrawLine(x, bounds.Top, x - bounds.Height, bounds.Bottom, LINE);
            canvas.Restore();
        }

        /// <summary>Rays of light from a point, paler towards their ends.</summary>
        public void Rays(SKPoint middle, float radius, int count, SKColor color, float strength)
        {
            canvas.Save();
            canvas.Translate(middle);
            canvas.Scale(radius);
            FILL.Color = SKColors.Black;
            FILL.Shader = LIGHTS[color.Fade(strength)].Around(default, 1);
            canvas.DrawPath(RAYS[count], FILL);
            FILL.Shader = null;
            canvas.Restore();
        }

        /// <summary>The small triangle of a drop-down.</summary>
        public void Arrow(SKPoint middle, float width, SKColor color) => canvas.FillScaled(ARROW, middle, width, color);

        /// <summary>A sparkle: a star with four points.</summary>
        public void Glint(SKPoint middle, float radius, SKColor color) => canvas.FillScaled(GLINT, middle, radius, color);

        /// <summary>Draws a sprite in its own colours.</summary>
        public void Picture(Sprite? sprite, SKRect room)
        {
            if (sprite?.Drawn is not { } picture)
                return;

            FILL.Color = SKColors.Black;
            canvas.DrawImage(picture, sprite.Source, room, SMOOTH, FILL);
        }

        /// <summary>Draws the shape of a sprite in one colour. <paramref name="thickness"/> is the distance of its shadow.</summary>
        public void Symbol(Sprite? sprite, SKPoint middle, float size, SKColor color, float thickness = 0)
        {
            if (sprite is null)
                return;

            SKRect room = SKRect.Create(middle.X - size / 2, middle.Y - size / 2, size, size);
            if (thickness > 0)
            {
                SKRect below = room;
                below.Offset(0, thickness);
                canvas.Tinted(sprite, below, SKColors.Black.Fade(0.55f));
            }

            canvas.Tinted(sprite, room, color);
        }

        private void FillScaled(SKPath unit, SKPoint middle, float size, SKColor color)
        {
            canvas.Save();
            canvas.Translate(middle);
            canvas.Scale(size);
            canvas.Fill(unit, color);
            canvas.Restore();
        }

        private void Tinted(Sprite sprite, SKRect room, SKColor color)
        {
            if (sprite.Drawn is not { } picture)
                return;

            FILL.Color = SKColors.Black;
            FILL.ColorFilter = TINTS[color];
            canvas.DrawImage(picture, sprite.Source, room, SMOOTH, FILL);
            FILL.ColorFilter = null;
        }
    }

    // The rays fill half of a circle with the radius 1.
    private static SKPath MakeRays(int count)
    {
        using var builder = new SKPathBuilder();
        for (int i = 0; i < count; i++)
        {
            float angle = i * MathF.Tau / count, half = MathF.Tau / count / 4;
            builder.MoveTo(0, 0);
            builder.LineTo(MathF.Cos(angle - half), MathF.Sin(angle - half));
            builder.LineTo(MathF.Cos(angle + half), MathF.Sin(angle + half));
            builder.Close();
        }

        return builder.Detach();
    }

    // Black and white specks with at most 10% opacity. Each is two units wide, as smaller ones aren't visible on most screens.
    private static SKShader MakeGrain()
    {
        const int SIZE = 256;
        var random = new Random(12345);
        var specks = new SKColor[SIZE * SIZE];
        for (int i = 0; i < specks.Length; i++)
            specks[i] = (random.Next(2) == 0 ? SKColors.Black : SKColors.White).WithAlpha((byte)(random.NextSingle() * random.NextSingle() * 26));
        using var tile = new SKBitmap(new SKImageInfo(SIZE, SIZE, SKColorType.Rgba8888, SKAlphaType.Unpremul)) { Pixels = specks };
        using SKImage image = SKImage.FromBitmap(tile);
        return image.ToShader(SKShaderTileMode.Repeat, SKShaderTileMode.Repeat, new SKSamplingOptions(SKFilterMode.Linear),
            SKMatrix.CreateScale(2, 2));
    }
}
