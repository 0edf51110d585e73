namespace EmberAndOath.Client;

/// <summary>A purchase as the store reports it.</summary>
/// <param name="productId">What the store calls the product.</param>
/// <param name="receipt">
/// JSON whose "Payload" is a JSON text with the "signature" and, in "json", the store's own text of the purchase. Never to be logged.
/// </param>
public sealed record PurchaseEvent(string productId, string transactionId, string receipt, decimal localizedPrice, string isoCurrencyCode)
{
    /// <summary>Only a web shop vouches for a payment: "paid", "done". A platform's store leaves that to the server.</summary>
    public string? orderStatus { get; init; }

    public override string ToString() => productId;
}
