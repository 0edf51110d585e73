using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>A place to read and to choose. Panels don't stand in panels; inside, rows and lines divide.</summary>
public class Panel : Widget
{
    /// <summary>The room that content leaves free inside.</summary>
    public const float MARGIN = 64;

    private float bite = 40;

    /// <summary>The radius of the bitten corners: 40, or less where the panel is small.</summary>
    public float Bite
    {
        get => bite;
        set => ChangeLook(ref bite, value);
    }

    protected override void Draw(SKCanvas canvas) => canvas.SootPanel(Width, Height, bite);
}
