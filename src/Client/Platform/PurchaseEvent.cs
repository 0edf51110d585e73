namespace EmberAndOath.Client;

/// <summary>A purchase as the store reports it.</summary>
/// <param name="productId">The <see cref="ProductDefinition.id"/>.</param>
/// <param name="receipt">
/// JSON whose "Payload" is a JSON text with the "signature" and, in "json", the store's own text of the purchase. Never to be logged.
/// </param>
public sealed record PurchaseEvent(string productId, string transactionId, string receipt, decimal localizedPrice, string isoCurrencyCode)
{
    /// <summary>"paid" or "done" in a web shop. Null for a platform's store, whose payments the server checks.</summary>
    public string? orderStatus { get; init; }

    /// <summary>The product's name in the store's catalog, which other services need to look the purchase up.</summary>
    public string storeSpecificId { get; init; } = "";

    public override string ToString() => productId;
}
