using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>A button with three dots that opens the menu of a row.</summary>
public class DotsButton : RoundButton
{
    public DotsButton()
    {
        Symbol = null;
        Radius = 50;
    }

    protected override void Draw(SKCanvas canvas)
    {
        base.Draw(canvas);
        for (int i = -1; i <= 1; i++)
            canvas.Fill(Shapes.Disc(new SKPoint(Radius + i * Radius * 0.4f, Radius), Radius * 0.13f), Palette.TEXT);
    }
}
