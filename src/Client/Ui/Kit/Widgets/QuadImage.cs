using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>An image with four corners of its own, in place of a rectangle.</summary>
public abstract class QuadImage : Image
{
    /// <summary>Top left, top right, bottom left, bottom right; each three are a triangle.</summary>
    protected virtual ReadOnlySpan<ushort> Triangles => [0, 2, 1, 2, 3, 1];

    /// <summary>The rectangle that the sprite is laid over, y down.</summary>
    protected virtual SKRect GetDrawingDimensions() => SKRect.Create(Width, Height);

    /// <summary>In the same order, from the upper left corner with y down. False draws nothing.</summary>
    protected abstract bool InitVertices(SKRect room, Span<SKPoint> corners);

    protected override void Draw(SKCanvas canvas)
    {
        SKRect room = GetDrawingDimensions();
        var corners = new SKPoint[4];
        if (room.Width <= 0 || room.Height <= 0 || !InitVertices(room, corners))
            return;

        using var paint = new SKPaint { IsAntialias = true, ColorF = ClampedColor };
        SKPoint[]? picture = null;
        if (Sprite is { } sprite)
        {
            // What lies beyond the sprite's edges shows too, where a corner was pulled outwards.
            picture = Array.ConvertAll(corners, corner => new SKPoint(
                sprite.Source.Left + sprite.Width * (corner.X - room.Left) / room.Width,
                sprite.Source.Top + sprite.Height * (corner.Y - room.Top) / room.Height));
            paint.Shader = sprite.Image.ToShader(SKShaderTileMode.Clamp, SKShaderTileMode.Clamp, new SKSamplingOptions(SKFilterMode.Linear));
            paint.ColorFilter = ImageEffects.Colors(ClampedColor, Greyness);
            paint.ColorF = new SKColorF(0, 0, 0, ClampedColor.Alpha);
        }

        using SKVertices vertices = SKVertices.CreateCopy(SKVertexMode.Triangles, corners, picture, null, Triangles.ToArray());
        canvas.DrawVertices(vertices, SKBlendMode.Modulate, paint);
        paint.Shader?.Dispose();
    }
}
