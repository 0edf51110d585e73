using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>Darkens what lies behind a modal and keeps touches from it.</summary>
public sealed class Dim : Button
{
    public Dim() => Place = Place.Fill();

    protected override void Draw(SKCanvas canvas) => canvas.Fill(SKRect.Create(Width, Height), Palette.DIM);
}
