namespace EmberAndOath.Client;

public sealed class ShopCosmeticOffers
{
    public long id;
    public List<ShopCosmeticOffer> skinOffers = [], colorOffers = [], avatarOffers = [], frameOffers = [];

    /// <summary>Where the server stands in its sequence of each kind.</summary>
    public int skinSequenceIndex, colorSequenceIndex, avatarSequenceIndex, frameSequenceIndex;
    public long nextRefreshDate;

    /// <summary>The list in which such a product would stand.</summary>
    public List<ShopCosmeticOffer> OfKind(VirtualCurrencyProductType product) =>
        product.IsSkin() ? skinOffers
        : product.IsColor() ? colorOffers
        : product.IsAvatar() ? avatarOffers
        : product.IsFrame() ? frameOffers
        : [];

    public int GetRemainingTimeSeconds() => ServerClock.SecondsOnDeviceUntil(nextRefreshDate);
}

public sealed class ShopCosmeticOffer
{
    public VirtualCurrencyProductType virtualCurrencyProductType;
    public int price;
    public bool claimed;
}
