/*
 * Paints a fading light, rays and three glints around the middle of the widget. All are scaled by
 * half of the shorter side, so the glow stays round in any rectangle.
 */
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>Light behind a reward that can be claimed. It should be about twice as large as the reward.</summary>
public sealed class ReadyGlow : Widget
{
    private static readonly Gradient LIGHT = new((0, Palette.EMBER.Light.Fade(0.75f)), (0.4f, Palette.EMBER.Bright.Fade(0.36f)),
        (1, Palette.EMBER.Base.Fade(0)));
    /// <summary>
    /// Shares of the radius, measured from the middle. In a glow of 760 the first glint lies at
    /// (-212.8, -174.8) with size 49.4.
    /// </summary>
    private static readonly (float X, float Y, float Size)[] GLINTS = [(-0.56f, -0.46f, 0.13f), (0.62f, 0.06f, 0.08f), (0.4f, -0.62f, 0.06f)];

    public ReadyGlow() => Touchable = false;

    protected override void Draw(SKCanvas canvas)
    {
        float radius = MathF.Min(Width, Height) / 2;
        canvas.Translate(Width / 2, Height / 2);
        // A square is enough, since the light has faded to nothing at the radius and no corner
        // shows.
        canvas.Fill(SKRect.Create(-radius, -radius, 2 * radius, 2 * radius), LIGHT.Around(default, radius));
        canvas.Rays(default, radius, 22, Palette.EMBER.Light, 0.4f);
        foreach ((float x, float y, float size) in GLINTS)
            canvas.Glint(new SKPoint(x * radius, y * radius), size * radius, Palette.Rgb(0xFFF8E6));
    }
}
