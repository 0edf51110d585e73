using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>The light of an open chest: beams that fan out from the middle of the lower edge.</summary>
public sealed class ChestBeams : Widget
{
    private const int TO_EACH_SIDE = 4;
    private const float UNITS_PER_REACH = 6, HALO = 950;
    private static readonly Gradient GLOW = new(Palette.EMBER.Light, Palette.EMBER.Bright.Fade(0.5f), Palette.EMBER.Base.Fade(0));
    private static readonly SKPath BEAM = SKPath.ParseSvgPathData("M-.02 0L-.065 -1H.065L.02 0Z")!;
    private static readonly Shape BEAM_SHAPE = new(BEAM);
    private static readonly Gradient LIGHT =
        new((0, Palette.Rgb(0xFFE9B0).Fade(0.9f)), (0.55f, Palette.EMBER.Bright.Fade(0.5f)), (1, Palette.EMBER.Bright.Fade(0)));

    public ChestBeams() => Touchable = false;

    /// <summary>The length of the beams, as <c>ChestType.GetGlowParticlesScale</c> returns it.</summary>
    public float Reach { get; set => ChangeLook(ref field, value); }

    /// <summary>The part of the length that is shown, from 0 to 1.</summary>
    public float Share { get; set => ChangeLook(ref field, value); }

    protected override void Draw(SKCanvas canvas)
    {
        var opening = new SKPoint(Width / 2, Height - 200);
        if (Share > 0)
            canvas.Fill(Shapes.Disc(opening, HALO), GLOW.Around(opening, MathF.Round(HALO * MathF.Min(1, Share))));

        for (int beam = -TO_EACH_SIDE; Share > 0 && beam <= TO_EACH_SIDE; beam++)
        {
            canvas.Save();
            canvas.Translate(Width / 2 + beam * 60, Height);
            canvas.RotateDegrees(beam * 11);
            canvas.Scale(Reach * UNITS_PER_REACH * Share * (1 - Math.Abs(beam) * 0.05f));
            canvas.Fill(BEAM_SHAPE, LIGHT.Down(0, -1));
            canvas.Restore();
        }
    }
}
