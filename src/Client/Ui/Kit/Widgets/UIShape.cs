/*
 * Gives QuadImage the four corners of the sprite's area, each moved by its own offset. The area
 * leaves out the sprite's padding, so a corner without an offset lies where the undistorted
 * picture would have it.
 */
using System.Numerics;
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>An image whose corners can be moved.</summary>
public sealed class UIShape : QuadImage
{
    private Vector2 topLeft, topRight, bottomLeft, bottomRight;
    private bool otherDiagonal;

    public Vector2 topLeftOffset { get => topLeft; set => ChangeLook(ref topLeft, value); }

    public Vector2 topRightOffset { get => topRight; set => ChangeLook(ref topRight, value); }

    public Vector2 bottomLeftOffset { get => bottomLeft; set => ChangeLook(ref bottomLeft, value); }

    public Vector2 bottomRightOffset { get => bottomRight; set => ChangeLook(ref bottomRight, value); }

    /// <summary>Splits the image from top left to bottom right, not from top right to bottom left.</summary>
    public bool trianglesMode { get => otherDiagonal; set => ChangeLook(ref otherDiagonal, value); }

    /// <summary>
    /// The triangles share the edge from corner 0 to 3 here, from 1 to 2 in the base. The choice
    /// shows once corners are moved, as each triangle distorts its half of the picture separately.
    /// </summary>
    protected override ReadOnlySpan<ushort> Triangles => otherDiagonal ? [0, 2, 3, 0, 3, 1] : base.Triangles;

    protected override SKRect GetDrawingDimensions()
    {
        if (Sprite is not { } sprite)
            return base.GetDrawingDimensions();

        Edges padding = sprite.Padding;
        // Scales the padding with the image: 10 at the left of a sprite 100 wide becomes 20 at a
        // width of 200.
        float width = Width / sprite.Width, height = Height / sprite.Height;
        return new SKRect(padding.Left * width, padding.Top * height, Width - padding.Right * width, Height - padding.Bottom * height);
    }

    protected override bool InitVertices(SKRect room, Span<SKPoint> corners)
    {
        corners[0] = Pull(room.Left, room.Top, topLeft);
        corners[1] = Pull(room.Right, room.Top, topRight);
        corners[2] = Pull(room.Left, room.Bottom, bottomLeft);
        corners[3] = Pull(room.Right, room.Bottom, bottomRight);
        return true;
    }

    /// <summary>
    /// Y points down when drawing, so subtracting makes a positive offset move the corner up.
    /// </summary>
    private static SKPoint Pull(float x, float y, Vector2 offset) => new(x + offset.X, y - offset.Y);
}
