using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>Darkens the screen behind a modal, and keeps touches from it.</summary>
public sealed class Dim : Button
{
    public Dim() => Place = Place.Fill();

    /// <summary>From 0 to 1. Less for overlays that close soon.</summary>
    public float Strength { get; init; } = 1;

    protected override void Draw(SKCanvas canvas) =>
        canvas.Fill(SKRect.Create(Width, Height), Palette.DIM.WithAlpha((byte)(Palette.DIM.Alpha * Strength)));
}
