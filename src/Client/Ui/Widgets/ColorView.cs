using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>A player's colour on an image: an even one, or the cloth of a special one.</summary>
public sealed class ColorView : Component
{
    public required Image colorImage;

    public void Initialize(ColorType colorType)
    {
        Sprite? cloth = colorType >= ColorType.SPECIAL_1 ? Artwork.Cloth(colorType) : null;
        colorImage.Sprite = cloth;
        colorImage.Kind = cloth is null ? ImageKind.SIMPLE : ImageKind.TILED;
        colorImage.Color = cloth is null ? PlayerPaint.Of(colorType).Base : new SKColorF(1, 1, 1);
        colorImage.TileScale = 1 / DensityOf(colorType);
    }

    private static float DensityOf(ColorType colorType) => colorType switch
    {
        ColorType.RETRO => 0.3f,
        ColorType.MAFIA => 1,
        ColorType.AZTECS => 0.7f,
        _ => 0.5f,
    };
}
