namespace EmberAndOath.Client;

/// <summary>
/// Buys things for money. The screen that asks is only told of a success. If a paid purchase isn't granted, the player can try again here.
/// </summary>
public static class Checkout
{
    /// <param name="onPaid">Runs when the purchase is in the player's record. The player may have left the screen by then.</param>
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

    /// <summary>
    /// Tells the player that the server hasn't granted a paid purchase yet, with a button to try again. <see cref="PurchaseManager"/>
    /// also tries again by itself.
    /// </summary>
    public static void OfferRetry(StorePurchaseData data, Action<bool, StorePurchaseData>? callback)
    {
        AlertButton retry = AlertButton.Retry(() => PurchaseManager.Instance.ConfirmPurchase(data, callback), closeAlert: true);
        AlertViewController.Instance.Show(LocKey.ERROR_PROCESS_PURCHASE, [retry, AlertButton.Ok(null, closeAlert: true)], backButtonCloses: false);
    }
}
