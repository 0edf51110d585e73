using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>Sparks that rise from the lower edge, each on a way of its own. They keep the screen busy, so they belong to short moments.</summary>
public sealed class Sparks : Widget
{
    private const int COUNT = 70;
    private const float SPEED = 190, SWAY = 46, FIRST_SECONDS = 9;

    private static readonly Gradient HALO = new(Palette.Rgb(0xFF8228).Fade(0.5f), Palette.Rgb(0xFF8228).Fade(0));

    private float time = FIRST_SECONDS;

    public Sparks() => Touchable = false;

    protected override void Update() => ChangeLook(ref time, time + GameTime.RealDelta);

    protected override void Draw(SKCanvas canvas)
    {
        var random = new Random(88);
        for (int i = 0; i < COUNT; i++)
        {
            float x = random.NextSingle() * Width, reach = Height * (0.35f + 0.6f * random.NextSingle());
            float risen = (random.NextSingle() * reach + time * SPEED * (0.6f + random.NextSingle())) % reach;
            float size = 3 + random.NextSingle() * 6, left = 1 - risen / reach;
            canvas.Save();
            canvas.Translate(x + SWAY * MathF.Sin(risen / 140 + i), Height - risen);
            canvas.Fill(SKRect.Create(-size * 3, -size * 3, size * 6, size * 6), HALO.Around(default, size * 3));
            canvas.Scale(size * 0.7f, size * 1.3f);
            canvas.Fill(Shapes.Disc(default, 1), (i % 2 == 0 ? Palette.Rgb(0xFFC873) : Palette.Rgb(0xFF8A3A)).Fade(left));
            canvas.Restore();
        }
    }
}
