/*
 * Works on the x and y of mesh positions and ignores z. Fit takes a box such as BoundsOf returns
 * and turns positions into texture coordinates; Map solves for the affine matrix between two
 * matching lists of points, with Cross and Frame as its tools.
 */
using System.Numerics;
using SkiaSharp;

namespace EmberAndOath.Engine;

/// <summary>The arithmetic of texture coordinates on flat meshes.</summary>
internal static class MeshCoords
{
    public static SKRect BoundsOf(ReadOnlySpan<Vector3> positions)
    {
        // The first position starts both corners, so an empty span throws.
        Vector3 min = positions[0], max = positions[0];
        foreach (Vector3 position in positions)
        {
            min = Vector3.Min(min, position);
            max = Vector3.Max(max, position);
        }

        return new SKRect(min.X, min.Y, max.X, max.Y);
    }

    /// <summary>The positions, moved and scaled so that their box fits into the square from 0 to 1, centred and undistorted.</summary>
    public static Vector2[] Fit(ReadOnlySpan<Vector3> positions, SKRect bounds)
    {
        // The longer side scales both axes: a 4 by 2 box gives x from 0 to 1 and y from 0.25 to
        // 0.75. The lower limit avoids dividing by zero for a single point.
        float size = MathF.Max(MathF.Max(bounds.Width, bounds.Height), 1e-6f);
        var middle = new Vector2(bounds.MidX, bounds.MidY);
        var coords = new Vector2[positions.Length];
        for (int i = 0; i < coords.Length; i++)
            coords[i] = (new Vector2(positions[i].X, positions[i].Y) - middle) / size + new Vector2(0.5f);
        return coords;
    }

    /// <summary>The matrix that turns one set of coordinates into another, taken from three points that lie far apart.</summary>
    public static SKMatrix Map(ReadOnlySpan<Vector2> from, ReadOnlySpan<Vector2> to)
    {
        if (from.Length < 3 || to.Length != from.Length)
            return SKMatrix.Identity;

        int second = 0, third = 0;
        for (int i = 1; i < from.Length; i++)
        {
            if ((from[i] - from[0]).LengthSquared() > (from[second] - from[0]).LengthSquared())
                second = i;
        }

        // The third point spans the largest triangle with the other two. If all lie on one line,
        // the frame has no inverse and the identity is returned.
        for (int i = 1; i < from.Length; i++)
        {
            if (MathF.Abs(Cross(from[second] - from[0], from[i] - from[0])) > MathF.Abs(Cross(from[second] - from[0], from[third] - from[0])))
                third = i;
        }

        Matrix3x2 source = Frame(from[0], from[second], from[third]);
        if (!Matrix3x2.Invert(source, out Matrix3x2 inverse))
            return SKMatrix.Identity;

        // Row vectors meet the left matrix first: into the frame of the three points, then out to
        // the target.
        Matrix3x2 map = inverse * Frame(to[0], to[second], to[third]);
        return new SKMatrix(map.M11, map.M21, map.M31, map.M12, map.M22, map.M32, 0, 0, 1);
    }

    public static float Cross(Vector2 one, Vector2 other) => one.X * other.Y - one.Y * other.X;

    private static Matrix3x2 Frame(Vector2 origin, Vector2 x, Vector2 y) =>
        new(x.X - origin.X, x.Y - origin.Y, y.X - origin.X, y.Y - origin.Y, origin.X, origin.Y);
}
