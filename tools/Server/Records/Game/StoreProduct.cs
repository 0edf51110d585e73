/*
 * Describes a product of the app stores, with its identifier in each store, its currency rewards,
 * the extra for VIP users and the virtual products that come with it.
 */
namespace EmberAndOath.Server;

public sealed class StoreProduct
{
    public StoreProductType type;
    public StoreProductPersistence persistence;
    public string? googlePlayStoreId, iTunesStoreId, iTunesStoreAltId, xsollaStoreId;
    public float referencePrice;
    public int softCurrencyReward, vipExtraSoftCurrencyReward, hardCurrencyReward, vipExtraHardCurrencyReward, tokenBoostReward;
    public List<VirtualCurrencyProductType> virtualCurrencyProducts = [];
    public int availableTimeInSeconds;
    public bool available = true;
}
