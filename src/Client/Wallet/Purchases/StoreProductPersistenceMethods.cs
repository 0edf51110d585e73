/*
 * Maps a product's persistence to the store's product type, where any value but NON_CONSUMABLE and
 * SUBSCRIPTION counts as CONSUMABLE.
 */
namespace EmberAndOath.Client;

public static class StoreProductPersistenceMethods
{
    public static ProductType GetProductType(this StoreProductPersistence persistence) => persistence switch
    {
        StoreProductPersistence.NON_CONSUMABLE => ProductType.NON_CONSUMABLE,
        StoreProductPersistence.SUBSCRIPTION => ProductType.SUBSCRIPTION,
        _ => ProductType.CONSUMABLE,
    };
}
