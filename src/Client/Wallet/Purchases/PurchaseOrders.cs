namespace EmberAndOath.Client;

/// <summary>What the store doesn't store with a purchase: who buys it, for whom, and details such as the chosen season.</summary>
/// <param name="buyerId">0 if nobody is known: then it is the player who is signed in when the payment comes.</param>
/// <param name="giftToUserId">0 if it isn't a gift.</param>
internal sealed record PurchaseOrder(long buyerId = 0, long giftToUserId = 0, Dictionary<string, object?>? purchaseData = null)
{
    public bool IsSameAs(PurchaseOrder? other) => SharedJson.Write(this) == (other is null ? null : SharedJson.Write(other));
}

/// <summary>
/// The orders of all unfinished purchases, by product. They have a file of their own, which signing out doesn't delete: the store
/// may report a payment later, when another player is signed in.
/// </summary>
internal sealed class PurchaseOrders
{
    public const string FILE = "purchases.data";

    private readonly StoreFile file = new(Path.Join(Folders.Persistent, FILE));
    private readonly Dictionary<string, object?> orders;

    public PurchaseOrders() => orders = file.Read();

    public PurchaseOrder? Find(StoreProductType product) =>
        orders.GetValueOrDefault($"{product}") is string json && SharedJson.TryRead(json, out PurchaseOrder? order) ? order : null;

    /// <summary>Returns false if the file can't be written.</summary>
    public bool Keep(StoreProductType product, PurchaseOrder order)
    {
        orders[$"{product}"] = SharedJson.Write(order);
        return Save();
    }

    public void Forget(StoreProductType product)
    {
        if (orders.Remove($"{product}"))
            Save();
    }

    private bool Save()
    {
        try
        {
            file.Write(orders);
            return true;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Error($"The orders can't be saved: {error.Message}");
            return false;
        }
    }
}
