using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>Shows a player colour on an image: a plain colour, or the pattern of a special one.</summary>
public sealed class ColorView : Component
{
    public required Image colorImage;

    public void Initialize(ColorType colorType)
    {
        bool isWoven = colorType.IsPremium();
        colorImage.Sprite = isWoven ? colorType.GetSprite() : null;
        colorImage.Kind = colorType.GetImageType();
        colorImage.Color = isWoven ? new SKColorF(1, 1, 1) : PlayerPaint.Of(colorType).Base;
        colorImage.TileScale = 1 / colorType.GetPixelPerUnitMultiplierForUI();
    }
}
