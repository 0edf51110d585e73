namespace EmberAndOath.Client;

/// <summary>Something that is sold for money.</summary>
public sealed class StoreProduct
{
    public StoreProductType type;
    public StoreProductPersistence persistence;
    public bool available;
    public float referencePrice;

    // What each store calls it
    public string? googlePlayStoreId, iTunesStoreId, iTunesStoreAltId, xsollaStoreId;

    public int softCurrencyReward, vipExtraSoftCurrencyReward;
    public int hardCurrencyReward, vipExtraHardCurrencyReward;
    public int tokenBoostReward;
    public List<VirtualCurrencyProductType> virtualCurrencyProducts = [];

    /// <summary>How long a bundle stays on offer once this device has offered it.</summary>
    public int availableTimeInSeconds;
}
