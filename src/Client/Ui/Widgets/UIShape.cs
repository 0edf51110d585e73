using System.Numerics;
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>An image with four corners of its own, in place of a rectangle.</summary>
public abstract class QuadImage : Image
{
    /// <summary>Top left, top right, bottom left, bottom right; each three are a triangle.</summary>
    protected virtual ReadOnlySpan<ushort> Triangles => [0, 2, 1, 2, 3, 1];

    /// <summary>The rectangle that the sprite is laid over, y down.</summary>
    protected virtual SKRect Room => SKRect.Create(Width, Height);

    /// <summary>In the same order, from the upper left corner with y down. False draws nothing.</summary>
    protected abstract bool PlaceCorners(SKRect room, Span<SKPoint> corners);

    protected override void Draw(SKCanvas canvas)
    {
        SKRect room = Room;
        var corners = new SKPoint[4];
        if (room.Width <= 0 || room.Height <= 0 || !PlaceCorners(room, corners))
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

/// <summary>An image whose corners are pulled out of their places.</summary>
public sealed class UIShape : QuadImage
{
    private Vector2 topLeft, topRight, bottomLeft, bottomRight;
    private bool otherDiagonal;

    public Vector2 topLeftOffset { get => topLeft; set => ChangeLook(ref topLeft, value); }

    public Vector2 topRightOffset { get => topRight; set => ChangeLook(ref topRight, value); }

    public Vector2 bottomLeftOffset { get => bottomLeft; set => ChangeLook(ref bottomLeft, value); }

    public Vector2 bottomRightOffset { get => bottomRight; set => ChangeLook(ref bottomRight, value); }

    /// <summary>Folds from the top left to the bottom right instead of the other way.</summary>
    public bool trianglesMode { get => otherDiagonal; set => ChangeLook(ref otherDiagonal, value); }

    protected override ReadOnlySpan<ushort> Triangles => otherDiagonal ? [0, 2, 3, 0, 3, 1] : base.Triangles;

    protected override SKRect Room
    {
        get
        {
            if (Sprite is not { } sprite)
                return base.Room;

            Edges padding = sprite.Padding;
            float width = Width / sprite.Width, height = Height / sprite.Height;
            return new SKRect(padding.Left * width, padding.Top * height, Width - padding.Right * width, Height - padding.Bottom * height);
        }
    }

    protected override bool PlaceCorners(SKRect room, Span<SKPoint> corners)
    {
        corners[0] = Pull(room.Left, room.Top, topLeft);
        corners[1] = Pull(room.Right, room.Top, topRight);
        corners[2] = Pull(room.Left, room.Bottom, bottomLeft);
        corners[3] = Pull(room.Right, room.Bottom, bottomRight);
        return true;
    }

    private static SKPoint Pull(float x, float y, Vector2 offset) => new(x + offset.X, y - offset.Y);
}

/// <summary>A slanted band through the middle of its rectangle, from the upper to the lower edge.</summary>
public sealed class UIRhombus : QuadImage
{
    private float tilt, thickness;

    /// <summary>Degrees from upright; a level band can't be drawn.</summary>
    public float angle { get => tilt; set => ChangeLook(ref tilt, value); }

    /// <summary>Measured along the upper edge.</summary>
    public float lineWidth { get => thickness; set => ChangeLook(ref thickness, value); }

    protected override bool PlaceCorners(SKRect room, Span<SKPoint> corners)
    {
        if (MathF.Abs(MathF.Abs(tilt) - 90) < 0.0001f)
            return false;

        float slant = room.Height / 2 / MathF.Tan(Space.ToRadians(tilt - 90)), half = thickness / 2;
        corners[0] = new SKPoint(room.MidX - half + slant, room.Top);
        corners[1] = new SKPoint(room.MidX + half + slant, room.Top);
        corners[2] = new SKPoint(room.MidX - half - slant, room.Bottom);
        corners[3] = new SKPoint(room.MidX + half - slant, room.Bottom);
        return true;
    }
}
