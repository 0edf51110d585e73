namespace EmberAndOath.Client;

/// <summary>What something costs in coins and diamonds. Tile, balance check and question all take it from here, so they agree.</summary>
public readonly record struct Price(int Coins, int Diamonds)
{
    public const string COIN = "<sprite name=\"softcurrency\">", DIAMOND = "<sprite name=\"hardcurrency\">";

    /// <summary>For the small letters of a button.</summary>
    public const string LARGE_DIAMOND = $"<size=135%>{DIAMOND}</size>";

    private static GameData GameData => InformationController.Instance.GameData;

    /// <summary>Today's price, which an offer to everybody may have lowered.</summary>
    public static Price Of(VirtualCurrencyProductType productType)
    {
        (Price usual, float multiplier) = (InCatalog(productType), GetPriceMultiplier(productType));
        return new Price((int)(usual.Coins * multiplier), (int)(usual.Diamonds * multiplier));
    }

    public static Price Of(ShopCosmeticOffer offer) => new(0, offer.price);

    public static Price InCatalog(VirtualCurrencyProductType productType) =>
        GameData.virtualCurrencyProductsMap.TryGetValue(productType, out VirtualCurrencyProduct? product)
            ? new Price(product.priceSoft, product.priceHard)
            : default;

    public static float GetPriceMultiplier(VirtualCurrencyProductType productType) => GameData.GetGlobalCosmeticOffersNotOwned()
        .Find(offer => offer.virtualCurrencyProductType == productType && offer.GetRemainingTimeSeconds() > 0)?.priceMultiplier ?? 1;

    /// <summary>For a plain label; empty for what is free.</summary>
    /// <param name="gap">Between a currency's picture and its amount.</param>
    public string ToText(string gap = " ") => (Coins == 0 ? "" : Formats.Write($"{COIN}{gap}{Coins}")) + (Diamonds == 0 ? "" : Formats.Write($"{DIAMOND}{gap}{Diamonds}"));

    /// <summary>The same for a caption or a button.</summary>
    public string ToLabel(string gap = " ") => Localization.Prepare(ToText(gap));
}
