using SkiaSharp;

namespace EmberAndOath.Art;

public static class Shapes
{
    public static SKPath Moved(this SKPath path, SKMatrix matrix)
    {
        var moved = new SKPath();
        path.Transform(matrix, moved);
        return moved;
    }

    /// <summary>The largest copy of a shape that fits into an area; it stands on the area's lower edge.</summary>
    public static SKPath Fitted(this SKPath path, SKRect area, bool standing = false, bool mirrored = false)
    {
        SKRect bounds = path.TightBounds;
        float scale = Math.Min(area.Width / bounds.Width, area.Height / bounds.Height);
        float y = standing ? area.Bottom - bounds.Bottom * scale : area.MidY - bounds.MidY * scale;
        float turn = mirrored ? -1 : 1;
        return path.Moved(new SKMatrix(turn * scale, 0, area.MidX - turn * bounds.MidX * scale, 0, scale, y, 0, 0, 1));
    }
}
