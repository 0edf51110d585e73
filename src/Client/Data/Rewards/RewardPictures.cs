namespace EmberAndOath.Client;

/// <summary>The pictures of what isn't an item. Both heaps grow with the diamonds of the reward that they stand for.</summary>
public static class RewardPictures
{
    public static Sprite? Coins(int diamonds) => Artwork.Picture(diamonds > 1000 ? "COINS_FOR_DIAMONDS_2" : "COINS_FOR_DIAMONDS_1");

    public static Sprite? Diamonds(int diamonds) =>
        Artwork.Picture(diamonds switch { <= 10 => "Diamond_Icon", <= 100 => "Shop_GemPack1", _ => "Shop_GemPack4" });

    public static Sprite? TokenBoost() => Artwork.Picture("TokenX2");

    public static Sprite? Trophy() => Artwork.Picture("Trophy");
}
