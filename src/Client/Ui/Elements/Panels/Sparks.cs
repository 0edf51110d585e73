/*
 * Animates rising sparks without storing any: Update advances the time, and Draw computes each
 * spark from that time and a fixed random sequence. DrawOne paints a single spark and also serves
 * Backdrop, which draws still ones.
 */
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>Sparks that rise from the lower edge. They are redrawn in each frame, so show them only for a short time.</summary>
public sealed class Sparks : Widget
{
    private const int COUNT = 70;
    private const float SPEED = 190, SWAY = 46, FIRST_SECONDS = 9, HALO_REACH = 3;

    private static readonly Gradient HALO = new(Palette.Rgb(0xFF8228).Fade(0.5f), Palette.Rgb(0xFF8228).Fade(0));

    private float time = FIRST_SECONDS;

    public Sparks() => Touchable = false;

    protected override void Update() => ChangeLook(ref time, time + GameTime.RealDelta);

    protected override void Draw(SKCanvas canvas)
    {
        // The same seed in each frame gives each spark the same start, speed and size again. The
        // number and order of the random calls must not depend on the time, or the sparks would
        // jump.
        var random = new Random(88);
        for (int i = 0; i < COUNT; i++)
        {
            float x = random.NextSingle() * Width, reach = Height * (0.35f + 0.6f * random.NextSingle());
            // The remainder sends a spark back to the bottom at the end of its reach: with a reach
            // of 500, a distance of 1810 becomes 310, and 0.38 of its strength is left.
            float risen = (random.NextSingle() * reach + time * SPEED * (0.6f + random.NextSingle())) % reach;
            float size = 3 + random.NextSingle() * 6, left = 1 - risen / reach;
            DrawOne(canvas, new SKPoint(x + SWAY * MathF.Sin(risen / 140 + i), Height - risen), size, isPale: i % 2 == 0, left);
        }
    }

    internal static void DrawOne(SKCanvas canvas, SKPoint middle, float size, bool isPale, float strength, float degrees = 0)
    {
        canvas.Save();
        canvas.Translate(middle);
        canvas.RotateDegrees(degrees);
        canvas.Scale(size);
        canvas.Fill(SKRect.Create(-HALO_REACH, -HALO_REACH, 2 * HALO_REACH, 2 * HALO_REACH), HALO.Around(default, HALO_REACH));
        // Only the core is stretched, as the halo is already drawn.
        canvas.Scale(0.7f, 1.3f);
        canvas.Fill(Shapes.Disc(default, 1), Palette.Rgb(isPale ? 0xFFC873u : 0xFF8A3Au).Fade(strength));
        canvas.Restore();
    }
}
