/*
 * Records which store product was bought and when.
 */
namespace EmberAndOath.Client;

public sealed class StorePurchaseInfo
{
    public StoreProductType storeProductType;
    public long purchaseDate;
}
