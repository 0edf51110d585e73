using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>A slanted band through the middle of its rectangle, from the upper to the lower edge.</summary>
public sealed class UIRhombus : QuadImage
{
    private float tilt, thickness;

    /// <summary>Degrees from the vertical. At 90 nothing is drawn.</summary>
    public float angle { get => tilt; set => ChangeLook(ref tilt, value); }

    /// <summary>Measured along the upper edge.</summary>
    public float lineWidth { get => thickness; set => ChangeLook(ref thickness, value); }

    protected override bool InitVertices(SKRect room, Span<SKPoint> corners)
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
