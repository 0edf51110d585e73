using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>An image that is drawn as any quadrilateral, not only as a rectangle.</summary>
public abstract class QuadImage : Image
{
    /// <summary>Two triangles, as indices of the corners: 0 is top left, 1 top right, 2 bottom left, 3 bottom right.</summary>
    protected virtual ReadOnlySpan<ushort> Triangles => [0, 2, 1, 2, 3, 1];

    /// <summary>The rectangle that the undistorted sprite would fill.</summary>
    protected virtual SKRect GetDrawingDimensions() => SKRect.Create(Width, Height);

    /// <summary>Sets the corners, in the order of <see cref="Triangles"/>, with y downwards. False draws nothing.</summary>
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
            // A corner outside of the room gets a point outside of the sprite, so that the picture isn't stretched.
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
