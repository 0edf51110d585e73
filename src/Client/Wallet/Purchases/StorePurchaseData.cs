namespace EmberAndOath.Client;

/// <summary>The result of a purchase for money.</summary>
/// <param name="purchaseEvent">Null unless the store has reported a payment.</param>
public sealed record StorePurchaseData(StoreProductType productType, PurchaseEvent? purchaseEvent = null)
{
    public string? orderStatus => purchaseEvent?.orderStatus;

    /// <summary>Whether the player has paid. If so, the server can be asked again after a failure.</summary>
    public bool IsPurchaseComplete() => purchaseEvent is not null;
}
