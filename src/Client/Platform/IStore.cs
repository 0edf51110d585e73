namespace EmberAndOath.Client;

public enum ProductType { CONSUMABLE, NON_CONSUMABLE, SUBSCRIPTION }

/// <param name="id">The game's own name for the product, which the store uses in everything that it reports.</param>
/// <param name="storeSpecificId">The product's name in the store's catalog.</param>
public sealed record ProductDefinition(string id, ProductType type, string storeSpecificId);

/// <summary>A product as the store sells it.</summary>
public sealed record StoreListing(string id, string localizedPriceString, bool availableToPurchase);

/// <summary>The platform's store, where players pay with money. It calls back on the main thread.</summary>
public interface IStore
{
    void Initialize(IReadOnlyList<ProductDefinition> products, IStoreListener listener);
}

/// <summary>A store that is ready to sell.</summary>
public interface IStoreController
{
    StoreListing? Find(string productId);

    void InitiatePurchase(string productId);

    void UpgradeDowngradeSubscription(string oldProductId, string newProductId);

    /// <summary>Tells the store that the player has got the product, so that it closes the transaction.</summary>
    void ConfirmPendingPurchase(PurchaseEvent purchaseEvent);
}

public interface IStoreListener
{
    void OnInitialized(IStoreController controller);

    void OnInitializeFailed(string reason, string message = "");

    /// <summary>Nothing was paid, and the transaction is closed.</summary>
    void OnPurchaseFailed(string productId, string reason);

    /// <summary>The player has paid. The purchase is reported again after every start until it is confirmed.</summary>
    void ProcessPurchase(PurchaseEvent purchaseEvent);

    /// <summary>The player chose a product on the store's own pages. Nothing is bought yet.</summary>
    void OnPromotionalPurchase(string productId);
}
