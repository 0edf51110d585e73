using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>A round glow with rays, behind a reward.</summary>
public sealed class Limelight : Widget
{
    private const int RAYS = 36;
    private const float DEGREES_A_SECOND = -5;
    private static readonly Cache<Accent, Gradient> GLOWS = new(12, light => new Gradient(
        (0, light.Light.Fade(0.8f)), (0.2f, light.Bright.Fade(0.55f)), (0.42f, light.Base.Fade(0.32f)), (0.8f, light.Dark.Fade(0))));

    public Limelight() => Touchable = false;

    public Accent Light { get; set => ChangeLook(ref field, value); } = Palette.EMBER;

    /// <summary>Turns the rays slowly, which redraws the screen in each frame. Without a graphics processor they stand still.</summary>
    public bool Turns
    {
        init => SceneObject.Add(new RotateOverTime { RotationZ = DEGREES_A_SECOND, enabled = value && !Screen.IsDrawnByProcessor });
    }

    protected override void Draw(SKCanvas canvas)
    {
        float radius = MathF.Min(Width, Height) / 2;
        canvas.Translate(Width / 2, Height / 2);
        canvas.Fill(Shapes.Disc(default, radius * 0.8f), GLOWS[Light].Around(default, radius));
        canvas.Rays(default, radius, RAYS, Light.Bright, 0.2f);
    }
}
