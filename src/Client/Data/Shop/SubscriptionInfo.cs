/*
 * Holds a subscription's product, store, dates and status as plain data.
 */
namespace EmberAndOath.Client;

public sealed class SubscriptionInfo
{
    public ObservableStoreProductType productType = new();
    public StoreType store;
    public long purchaseDate, expirationDate;
    public bool inFreeTrial, pendingPayment, cancelled;
}
