namespace EmberAndOath.Client;

/// <summary>What came of a purchase for money.</summary>
/// <param name="purchaseEvent">None unless the store has reported a payment.</param>
public sealed record StorePurchaseData(StoreProductType productType, PurchaseEvent? purchaseEvent = null)
{
    public string? orderStatus => purchaseEvent?.orderStatus;

    /// <summary>The store has reported a payment, so after a failure it is worth asking the server again.</summary>
    public bool IsPurchaseComplete() => purchaseEvent is not null;
}
