namespace EmberAndOath.Client;

/// <summary>Pictures for rewards. Those of coins and diamonds depend on the reward's number of diamonds.</summary>
public static class RewardPictures
{
    public static Sprite? Coins(int diamonds) => Artwork.Picture(diamonds > 1000 ? "COINS_FOR_DIAMONDS_2" : "COINS_FOR_DIAMONDS_1");

    public static Sprite? Diamonds(int diamonds) =>
        Artwork.Picture(diamonds switch { <= 10 => "Diamond_Icon", <= 100 => "Shop_GemPack1", _ => "Shop_GemPack4" });

    public static Sprite? TokenBoost() => Artwork.Picture("TokenX2");

    public static Sprite? Trophy() => Artwork.Picture("Trophy");
}
