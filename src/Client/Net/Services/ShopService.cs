using static EmberAndOath.Client.Service;

namespace EmberAndOath.Client;

public enum ShopServiceResult { SUCCESS = 0, INVALID_DATA = 1, CONNECTION_FAILED = 2, UNKNOWN_ERROR = 3 }

/// <summary>Lets the server check a purchase from the store and credit it to the player.</summary>
public static class ShopService
{
    /// <summary>The price is in US dollars. Gives the buyer's record as JSON.</summary>
    public static void BuyStoreProduct(
        string transactionId, StoreProductType productType, string receipt, float price, long giftToUserId,
        IReadOnlyDictionary<string, object?>? purchaseData, Action<ShopServiceResult, string?> callback,
        SceneObject? cancelWithObject = null) =>
        Post("/api/shop/buyStoreProduct",
            new { transactionId, productType, storeType = Edition.STORE, receipt, price, giftToUserId, purchaseData },
            Answer.To(callback, reply => reply.Data.Unpacked.Text), cancelWithObject);
}
