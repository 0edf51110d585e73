/*
 * Paints a shape in the colours of a StageTone. Draw fills it with a radial gradient around the
 * light, lays rays over that, darkens the foot and adds the grain last, so that it covers
 * everything below. The gradients are built once for each tone and placed on the shape at each
 * call.
 */
using SkiaSharp;

namespace EmberAndOath.Client;

public enum StageTone { EMBER, TEAL, WAX, OCHRE, PLUM, BLUE, SOOT }

/// <summary>The coloured background of stages and pennants, with rays from one point.</summary>
internal sealed class LitGround
{
    /// <summary>
    /// Draw uses the number of the tone as the index, so the entries must keep the order of
    /// StageTone, and a new tone needs its entry at the same position.
    /// </summary>
    private static readonly LitGround[] GROUNDS =
    [
        new(0xFFB25A, 0xD9581C, 0x7A2010, 0x2C0D0A, 0xFFD58A),
        new(0x9ED8CF, 0x2F7C80, 0x15454F, 0x0A1F28, 0xBFE9E6),
        new(0xF08A62, 0xB5302A, 0x66151A, 0x2A090C, 0xFFB3A1),
        new(0xF1D38A, 0xA9762B, 0x5E3A14, 0x2A1708, 0xFFEFC2),
        new(0xD993EA, 0x7D3399, 0x43175A, 0x1E0929, 0xF3C9FF),
        new(0xA6DCFF, 0x2F82C4, 0x14446E, 0x0A1C30, 0xDDF6FF),
        new(0x6B5443, 0x433227, 0x281C15, 0x17100C, 0xE9BE6B, rayStrength: 0.1f),
    ];

    private readonly Gradient light, foot;
    private readonly SKColor rays;
    private readonly float rayStrength;

    private LitGround(uint bright, uint middle, uint dark, uint deep, uint rays, float rayStrength = 0.24f)
    {
        light = new Gradient((0.06f, Palette.Rgb(bright)), (0.34f, Palette.Rgb(middle)), (0.72f, Palette.Rgb(dark)), (1, Palette.Rgb(deep)));
        foot = new Gradient(Palette.Rgb(deep).Fade(0), Palette.Rgb(deep).Mix(Palette.INK, 0.4f).Fade(0.85f));
        this.rays = Palette.Rgb(rays);
        this.rayStrength = rayStrength;
    }

    /// <param name="lightAt">The source of the rays, as fractions of the shape's width and height.</param>
    public static void Draw(SKCanvas canvas, Shape shape, StageTone tone, SKPoint lightAt)
    {
        LitGround ground = GROUNDS[(int)tone];
        SKRect room = shape.Bounds;
        var source = new SKPoint(room.Left + room.Width * lightAt.X, room.Top + room.Height * lightAt.Y);
        // A shape of 1000 by 400 gives a radius of 700 and rays of 805. They run past the edges,
        // hence the clip.
        float radius = MathF.Max(room.Width, room.Height) * 0.7f;

        canvas.Fill(shape, ground.light.Around(source, radius));
        canvas.Save();
        canvas.ClipPath(shape.Path, antialias: true);
        canvas.Rays(source, radius * 1.15f, room.Width > 900 ? 30 : 20, ground.rays, ground.rayStrength);
        canvas.Restore();
        canvas.Fill(shape, ground.foot.Down(room.Top + room.Height * 0.6f, room.Bottom));
        canvas.Grain(shape);
    }
}
