namespace EmberAndOath.Client;

/// <summary>
/// Buys things for money. The screen that asks is only told of a success. If a paid purchase isn't granted, the player can try again here.
/// </summary>
public static class Checkout
{
    /// <param name="onPaid">Runs when the purchase is in the player's record. The player may have left the screen by then.</param>
    /// <param name="screen">Shows the goods. If the player has left it, he is thanked instead.</param>
    public static void Buy(
        StoreProductType productType, Action<StorePurchaseData> onPaid, Dictionary<string, object?>? purchaseData = null,
        long giftToUserId = 0, UIViewController? screen = null)
    {
        PurchaseManager.Instance.Buy(productType, giftToUserId, purchaseData, OnPurchaseCallback);

        void OnPurchaseCallback(bool success, StorePurchaseData data)
        {
            if (!success)
            {
                if (data.IsPurchaseComplete())
                    PurchaseManager.Instance.OfferRetry(data, OnPurchaseCallback);
                return;
            }

            if (screen is not null && (screen.IsDestroyed || !screen.IsOpen()))
                ToastViewController.Instance.Show(LocKey.PURCHASE_THANK_YOU);
            onPaid(data);
        }
    }
}
