namespace EmberAndOath.Client;

public sealed class ShopCosmeticOffers
{
    public long id;
    public List<ShopCosmeticOffer> skinOffers = [], colorOffers = [], avatarOffers = [], frameOffers = [];

    /// <summary>Where the server stands in its sequence of each kind.</summary>
    public int skinSequenceIndex, colorSequenceIndex, avatarSequenceIndex, frameSequenceIndex;
    public long nextRefreshDate;

    public int GetRemainingTimeSeconds() => ServerClock.SecondsOnDeviceUntil(nextRefreshDate);
}

public sealed class ShopCosmeticOffer
{
    public VirtualCurrencyProductType virtualCurrencyProductType;
    public int price;
    public bool claimed;
}
