namespace EmberAndOath.Client;

/// <summary>
/// All that the game knows about the unfinished purchase of one product, from the player's order until the server has granted it. Only
/// the order is also kept on the disk.
/// </summary>
internal sealed class OpenPurchase(StoreProductType product, PurchaseOrders orders)
{
    /// <summary>The player has been told that he has paid and the goods are late.</summary>
    private bool isLate;

    /// <summary>What the player reads about this purchase. It closes when that is no longer true.</summary>
    private Alert? notice;

    public StoreProductType Product => product;

    /// <summary>Null for a purchase that didn't begin in the game, such as a renewed subscription.</summary>
    public PurchaseOrder? Order => orders.Find(product);

    /// <summary>The store is selling the product to the player at this moment.</summary>
    public bool IsInStore { get; set; }

    /// <summary>What the store has reported as paid and the server hasn't granted yet. A subscription may have been renewed several times.</summary>
    public List<Payment> Payments { get; } = [];

    public bool IsPaid => Payments.Count > 0;

    /// <summary>Told of the next result, once. Null if no screen waits for it.</summary>
    public Action<bool, StorePurchaseData>? Caller { get; set; }

    /// <summary>Returns false if the disk can't be written.</summary>
    public bool Keep(PurchaseOrder order) => orders.Keep(product, order);

    /// <summary>Has no effect while a payment is open, since the order says whose it is.</summary>
    public void ForgetOrder()
    {
        if (!IsPaid)
            orders.Forget(product);
    }

    /// <summary>For a screen that would misunderstand the result.</summary>
    public void TellPlayerInsteadOfCaller()
    {
        Caller = TellResult;
        AlertViewController.Instance.Close(notice);
    }

    /// <summary>For who buys again what the store or the server is still dealing with. They may never answer.</summary>
    public void AskForPatience(Action<bool, StorePurchaseData>? caller)
    {
        Caller = caller;
        notice = AlertViewController.Instance.Tell(LocKey.PURCHASE_STILL_PENDING);
    }

    /// <inheritdoc cref="PurchaseManager.OfferRetry"/>
    public void OfferRetry(Action retry) => notice = AlertViewController.Instance.Show(LocKey.ERROR_PROCESS_PURCHASE,
        [AlertButton.Retry(retry, closeAlert: true), AlertButton.Ok(null, closeAlert: true)], backButtonCloses: false);

    /// <summary>The store has refused, or the game doesn't know the product.</summary>
    public void TellFailed()
    {
        Action<bool, StorePurchaseData>? told = Caller;
        Caller = null;
        AlertViewController.Instance.Close(notice);
        told?.Invoke(false, new StorePurchaseData(product));
    }

    /// <summary>The player has paid, and the goods haven't come yet. If no screen waits for that, he is told only once.</summary>
    public void TellLate(PurchaseEvent payment)
    {
        Action<bool, StorePurchaseData>? told = Caller ?? (isLate ? null : TellResult);
        Caller = null;
        isLate = true;
        told?.Invoke(false, new StorePurchaseData(product, payment));
    }

    /// <summary>The goods have come. If no screen waits for that, the player is only told if they were late.</summary>
    /// <param name="isBuyerHere">False if another player is signed in, or none. Then nobody is told.</param>
    public void TellGranted(PurchaseEvent payment, bool isBuyerHere)
    {
        Action<bool, StorePurchaseData>? told = Caller ?? (isLate ? TellResult : null);
        Caller = null;
        isLate = false;
        AlertViewController.Instance.Close(notice);
        if (isBuyerHere)
            told?.Invoke(true, new StorePurchaseData(product, payment));
    }

    private static void TellResult(bool success, StorePurchaseData data)
    {
        if (success)
            ToastViewController.Instance.Show(LocKey.PURCHASE_THANK_YOU);
        else
            PurchaseManager.Instance.OfferRetry(data, TellResult);
    }

    public sealed class Payment(PurchaseEvent purchase)
    {
        public PurchaseEvent Event => purchase;

        /// <summary>The server was asked to grant it. True until it has refused, or the goods are in the record.</summary>
        public bool IsUnderWay { get; set; }
    }
}
