using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>A thin line between parts of a panel. Its size makes it horizontal or vertical.</summary>
public sealed class Divider : Widget
{
    public Divider()
    {
        Touchable = false;
        Height = 3;
    }

    protected override void Draw(SKCanvas canvas) => canvas.Fill(SKRect.Create(Width, Height), Palette.BRASS.Base.Fade(0.5f));
}
