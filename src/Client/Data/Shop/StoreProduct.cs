namespace EmberAndOath.Client;

/// <summary>Something that is sold for money.</summary>
public sealed class StoreProduct
{
    public StoreProductType type;
    public StoreProductPersistence persistence;
    public bool available;
    public float referencePrice;

    // The product's id in each store
    public string? googlePlayStoreId, iTunesStoreId, iTunesStoreAltId, xsollaStoreId;

    public int softCurrencyReward, vipExtraSoftCurrencyReward;
    public int hardCurrencyReward, vipExtraHardCurrencyReward;
    public int tokenBoostReward;
    public List<VirtualCurrencyProductType> virtualCurrencyProducts = [];

    /// <summary>For a bundle: how long it is offered after this device has first shown it.</summary>
    public int availableTimeInSeconds;
}
