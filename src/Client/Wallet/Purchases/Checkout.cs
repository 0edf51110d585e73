namespace EmberAndOath.Client;

/// <summary>How a screen buys for money. It hears only of success: what goes wrong is handled alike everywhere.</summary>
public static class Checkout
{
    /// <param name="onPaid">The goods are in the player's record by then. The screen may have gone meanwhile.</param>
    public static void Buy(
        StoreProductType productType, Action<StorePurchaseData> onPaid, Dictionary<string, object?>? purchaseData = null,
        long giftToUserId = 0)
    {
        PurchaseManager.Instance.Buy(productType, giftToUserId, purchaseData, OnPurchaseCallback);

        void OnPurchaseCallback(bool success, StorePurchaseData data)
        {
            if (success)
                onPaid(data);
            else if (data.IsPurchaseComplete())
                OfferRetry(data, OnPurchaseCallback);
        }
    }

    /// <summary>Says that something is paid and hasn't arrived. It is asked for again by itself, too.</summary>
    public static void OfferRetry(StorePurchaseData data, Action<bool, StorePurchaseData>? callback)
    {
        AlertButton retry = AlertButton.Retry(() => PurchaseManager.Instance.ConfirmPurchase(data, callback), closeAlert: true);
        AlertViewController.Instance.Show(LocKey.ERROR_PROCESS_PURCHASE, [retry, AlertButton.Ok(null, closeAlert: true)], backButtonCloses: false);
    }
}
