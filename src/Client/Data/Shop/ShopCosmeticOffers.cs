namespace EmberAndOath.Client;

public sealed class ShopCosmeticOffers
{
    public long id;
    public List<ShopCosmeticOffer> skinOffers = [], colorOffers = [], avatarOffers = [], frameOffers = [];

    /// <summary>The server's position in its sequence of offers of each kind.</summary>
    public int skinSequenceIndex, colorSequenceIndex, avatarSequenceIndex, frameSequenceIndex;
    public long nextRefreshDate;

    /// <summary>The offers of the same kind as the product.</summary>
    public List<ShopCosmeticOffer> OfKind(VirtualCurrencyProductType product) =>
        product.IsSkin() ? skinOffers
        : product.IsColor() ? colorOffers
        : product.IsAvatar() ? avatarOffers
        : product.IsFrame() ? frameOffers
        : [];

    /// <summary>Null if the product isn't on offer.</summary>
    public ShopCosmeticOffer? Find(VirtualCurrencyProductType product) =>
        OfKind(product).Find(offer => offer.virtualCurrencyProductType == product);

    public int GetRemainingTimeSeconds() => ServerClock.SecondsUntil(nextRefreshDate);
}

public sealed class ShopCosmeticOffer
{
    public VirtualCurrencyProductType virtualCurrencyProductType;
    public int price;
    public bool claimed;
}
