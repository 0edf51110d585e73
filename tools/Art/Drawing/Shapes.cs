/*
 * Builds and reshapes the outlines that the pictures are cut from. Hexagon, Plate and Circle make
 * new paths, while the extensions take a path and return a changed copy, so that a shape which
 * others still use keeps its form. Moved carries out the transformation for Fitted, and Without
 * does the cutting for WithShaggyNeck. The caller disposes each path that it gets back.
 */
using SkiaSharp;

namespace EmberAndOath.Art;

public static class Shapes
{
    /// <summary>How much wider than high a hexagon with a flat top is.</summary>
    public const float HEXAGON = 1.1547f;

    /// <summary>A hexagon with a flat top and slightly rounded corners.</summary>
    public static SKPath Hexagon(SKPoint centre, float height)
    {
        // The factor is 2 / √3, which makes the six sides equal: a height of 100 gives a width of
        // 115.47 and sides of 57.7.
        float width = height * HEXAGON;
        SKPoint[] corners =
        [
            new(-width / 2, 0), new(-width / 4, -height / 2), new(width / 4, -height / 2),
            new(width / 2, 0), new(width / 4, height / 2), new(-width / 4, height / 2),
        ];
        // Share of a side that the rounding takes at either end, about 5.2 of 57.7.
        const float ROUND = 0.09f;
        using var path = new SKPathBuilder();
        for (int i = 0; i < corners.Length; i++)
        {
            SKPoint corner = centre + corners[i];
            // Adding 5 steps back by one without a negative index: corner 0 gets 5 as its
            // predecessor.
            SKPoint before = centre + corners[(i + 5) % 6], after = centre + corners[(i + 1) % 6];
            SKPoint arriving = corner.Towards(before, ROUND), leaving = corner.Towards(after, ROUND);
            if (i == 0)
                path.MoveTo(arriving);
            else
                path.LineTo(arriving);
            path.QuadTo(corner, leaving);
        }
        // Draws the sixth side, from the end of the last rounding to the start of the first.
        path.Close();
        return path.Detach();
    }

    /// <summary>A rectangle with a quarter of a circle cut out of each corner.</summary>
    public static SKPath Plate(SKRect area, float bite)
    {
        var size = new SKSize(bite, bite);
        using var path = new SKPathBuilder();
        path.MoveTo(area.Left + bite, area.Top);
        path.LineTo(area.Right - bite, area.Top);
        // Running against the direction of the outline puts the centre of the arc on the corner,
        // so it bends inwards; clockwise would give a rounded corner. The bite may be at most half
        // the shorter side, or the cuts overlap.
        path.ArcTo(size.ToPoint(), 0, SKPathArcSize.Small, SKPathDirection.CounterClockwise, new(area.Right, area.Top + bite));
        path.LineTo(area.Right, area.Bottom - bite);
        path.ArcTo(size.ToPoint(), 0, SKPathArcSize.Small, SKPathDirection.CounterClockwise, new(area.Right - bite, area.Bottom));
        path.LineTo(area.Left + bite, area.Bottom);
        path.ArcTo(size.ToPoint(), 0, SKPathArcSize.Small, SKPathDirection.CounterClockwise, new(area.Left, area.Bottom - bite));
        path.LineTo(area.Left, area.Top + bite);
        path.ArcTo(size.ToPoint(), 0, SKPathArcSize.Small, SKPathDirection.CounterClockwise, new(area.Left + bite, area.Top));
        path.Close();
        return path.Detach();
    }

    public static SKPath Circle(SKPoint centre, float radius)
    {
        using var path = new SKPathBuilder();
        path.AddCircle(centre.X, centre.Y, radius);
        return path.Detach();
    }

    public static SKPath Without(this SKPath path, SKPath hole) => path.Op(hole, SKPathOp.Difference)!;

    public static SKPath Moved(this SKPath path, SKMatrix matrix)
    {
        var moved = new SKPath();
        path.Transform(matrix, moved);
        return moved;
    }

    /// <summary>Gives a head, whose neck ends in a straight line at the left, a jagged edge there.</summary>
    public static SKPath WithShaggyNeck(this SKPath path)
    {
        const int LOCKS = 5;
        // Tight bounds follow the curve itself; plain bounds also count control points and could
        // lie left of the neck.
        SKRect area = path.TightBounds;
        float height = area.Height / LOCKS, depth = height * 0.7f;
        using var gaps = new SKPathBuilder();
        gaps.MoveTo(area.Left - depth, area.Top);
        for (int i = 0; i < LOCKS; i++)
        {
            // Cuts a notch at the top of each lock and comes back out at 80 percent of its height.
            // For a head 200 high, a lock is 40 high and the notch 28 deep. The way out ends 5.6
            // beyond the edge, so a short piece of the straight neck survives as a blunt tip.
            gaps.LineTo(area.Left + depth, area.Top + height * i);
            gaps.LineTo(area.Left - depth * 0.2f, area.Top + height * (i + 0.8f));
        }
        gaps.LineTo(area.Left - depth, area.Bottom);
        gaps.Close();
        using SKPath cut = gaps.Detach();
        return path.Without(cut);
    }

    /// <summary>The largest copy of a shape that fits into an area, in its middle or standing on its lower edge.</summary>
    public static SKPath Fitted(this SKPath path, SKRect area, bool standing = false, bool mirrored = false)
    {
        SKRect bounds = path.TightBounds;
        float scale = Math.Min(area.Width / bounds.Width, area.Height / bounds.Height);
        // Scaling works from the origin, so the shift subtracts the scaled bottom or middle of the
        // shape. The horizontal shift below does the same with the sign of the mirroring, which
        // keeps a mirrored shape in the middle.
        float y = standing ? area.Bottom - bounds.Bottom * scale : area.MidY - bounds.MidY * scale;
        float turn = mirrored ? -1 : 1;
        return path.Moved(new SKMatrix(turn * scale, 0, area.MidX - turn * bounds.MidX * scale, 0, scale, y, 0, 0, 1));
    }

    public static SKPoint Towards(this SKPoint from, SKPoint to, float share) =>
        new(float.Lerp(from.X, to.X, share), float.Lerp(from.Y, to.Y, share));
}
