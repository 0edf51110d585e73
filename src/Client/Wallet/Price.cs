namespace EmberAndOath.Client;

/// <summary>
/// A price in coins and diamonds. The tile, the check of the player's balance and the question before a purchase all use it, so that
/// they agree.
/// </summary>
public readonly record struct Price(int Coins, int Diamonds)
{
    public const string COIN = "<sprite name=\"softcurrency\">", DIAMOND = "<sprite name=\"hardcurrency\">";

    /// <summary>For buttons with small text, where a diamond of the usual size is hard to recognise.</summary>
    public const string LARGE_DIAMOND = $"<size=135%>{DIAMOND}</size>";

    private static GameData GameData => InformationController.Instance.GameData;

    /// <summary>The price now: a running offer to all players may have lowered it.</summary>
    public static Price Of(VirtualCurrencyProductType productType)
    {
        Price usual = InCatalog(productType);
        float multiplier = GetPriceMultiplier(productType);
        return new Price((int)(usual.Coins * multiplier), (int)(usual.Diamonds * multiplier));
    }

    public static Price Of(ShopCosmeticOffer offer) => new(0, offer.price);

    public static Price InCatalog(VirtualCurrencyProductType productType) =>
        GameData.virtualCurrencyProductsMap.TryGetValue(productType, out VirtualCurrencyProduct? product)
            ? new Price(product.priceSoft, product.priceHard)
            : default;

    public static float GetPriceMultiplier(VirtualCurrencyProductType productType) => GameData.GetGlobalCosmeticOffersNotOwned()
        .Find(offer => offer.virtualCurrencyProductType == productType)?.priceMultiplier ?? 1;

    /// <summary>The price as a <see cref="Label"/> needs it; empty if it is 0.</summary>
    /// <param name="gap">Stands between a currency's picture and its amount.</param>
    public string ToText(string gap = " ")
    {
        string coins = Coins == 0 ? "" : Formats.Write($"{COIN}{gap}{Coins}");
        string diamonds = Diamonds == 0 ? "" : Formats.Write($"{DIAMOND}{gap}{Diamonds}");
        return coins + diamonds;
    }

    /// <summary>The price as a <see cref="Caption"/> or a button needs it.</summary>
    public string ToLabel(string gap = " ") => Localization.Prepare(ToText(gap));
}
