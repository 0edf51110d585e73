using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>A thin brass line between parts of a panel, level or upright as its size says.</summary>
public sealed class Divider : Widget
{
    public Divider()
    {
        Touchable = false;
        Height = 3;
    }

    protected override void Draw(SKCanvas canvas) => canvas.Fill(SKRect.Create(Width, Height), Palette.BRASS.Base.Fade(0.5f));
}
