using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>A <see cref="Stage"/> in the shape of a hanging cloth with a pointed end.</summary>
public sealed class Pennant : Stage
{
    public Pennant() => LightAt = new SKPoint(0.5f, 0.36f);

    protected override void Draw(SKCanvas canvas)
    {
        Shape cloth = Shapes.Pennant(SKRect.Create(Width, Height), Width * Cloth.POINT);
        DrawGround(canvas, cloth);
        canvas.Fill(cloth, Engraving.LEVEL.In(SKColors.Black.Fade(0.1f), 1.3f));
        Cloth.DrawFoldsAndSeam(canvas, cloth, Line);
    }
}
