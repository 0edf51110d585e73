using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>The frame of a victory: glow, rays and sparks behind the winner. The controller darkens the map.</summary>
public sealed class Celebration : ViewFrame
{
    public Celebration(View view) : base(view)
    {
        AddChild(new Embers { Place = Place.Fill() });
        AddChild(new LightRays { Place = Place.Fill(0, -900, 0, 340), Color = Palette.BRASS.Bright.Fade(0.16f) });
        AddChild(new Sparks { Place = Place.Fill() });
        Animate(Motion.Fade(Group));
    }

    /// <summary>A glow from below the lower edge.</summary>
    private sealed class Embers : Widget
    {
        private static readonly Gradient GLOW =
            new((0, Palette.Rgb(0xC4581A).Fade(0.55f)), (0.4f, Palette.Rgb(0xA83E10).Fade(0.22f)), (1, Palette.Rgb(0xA83E10).Fade(0)));

        public Embers() => Touchable = false;

        protected override void Draw(SKCanvas canvas) =>
            canvas.Fill(SKRect.Create(Width, Height), GLOW.Around(new SKPoint(Width / 2, Height + 80), Width / 2));
    }
}
