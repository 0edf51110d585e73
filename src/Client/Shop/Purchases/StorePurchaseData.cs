namespace EmberAndOath.Client;

/// <summary>What came of a purchase for money.</summary>
/// <param name="purchaseEvent">None unless the store has reported a payment.</param>
public sealed record StorePurchaseData(StoreProductType productType, PurchaseEvent? purchaseEvent = null)
{
    public string? orderStatus => purchaseEvent?.orderStatus;

    /// <summary>The money is known to be taken, so after a failure it is worth asking the server again.</summary>
    public bool IsPurchaseComplete() => orderStatus is not null;
}
