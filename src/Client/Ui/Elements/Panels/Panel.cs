using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>The usual dark background for content. Don't put panels into panels; use rows, headings and dividers inside.</summary>
public class Panel : Widget
{
    /// <summary>The distance between the panel's edges and its content.</summary>
    public const float MARGIN = 64;

    private float bite = 40;

    /// <summary>The size of the notches at the corners. Small panels have smaller ones.</summary>
    public float Bite
    {
        get => bite;
        set => ChangeLook(ref bite, value);
    }

    protected override void Draw(SKCanvas canvas) => canvas.SootPanel(Width, Height, bite);
}
