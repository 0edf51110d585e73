using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>Pictures for rewards that are no items. The heaps of coins and of diamonds grow with the reward's amount of diamonds.</summary>
public static class RewardPictures
{
    private const int COLOR_SIZE = 256;

    private static readonly Kept<ColorType, Sprite> COLORS = new(60, DrawColor);

    public static Sprite? Coins(int diamonds) => Artwork.Picture(diamonds > 1000 ? "COINS_FOR_DIAMONDS_2" : "COINS_FOR_DIAMONDS_1");

    public static Sprite? Diamonds(int diamonds) =>
        Artwork.Picture(diamonds switch { <= 10 => "Diamond_Icon", <= 100 => "Shop_GemPack1", _ => "Shop_GemPack4" });

    public static Sprite? TokenBoost() => Artwork.Picture("TokenX2");

    public static Sprite? Trophy() => Artwork.Picture("Trophy");

    /// <summary>Framed, as its cloth alone would be a bare square.</summary>
    public static Sprite Color(ColorType type) => COLORS[type];

    private static Sprite DrawColor(ColorType type)
    {
        using SKSurface surface = SKSurface.Create(new SKImageInfo(COLOR_SIZE, COLOR_SIZE));
        ColorHexagon.Paint(surface.Canvas, type, new SKPoint(COLOR_SIZE / 2f, COLOR_SIZE / 2f), COLOR_SIZE * 0.94f);
        return new Sprite($"{type}", surface.Snapshot());
    }
}
