namespace EmberAndOath.Client;

/// <summary>
/// All that the game knows about the unfinished purchase of one product, from the player's order until the server has granted it. Only
/// the order is also kept on the disk.
/// </summary>
internal sealed class OpenPurchase(StoreProductType product, PurchaseOrders orders)
{
    private bool isLate;
    private Alert? patience;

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

    /// <summary>For who buys again what the store is still selling to him. The store may never report back.</summary>
    public void AskForPatience(Action<bool, StorePurchaseData>? caller)
    {
        Caller = caller;
        patience = AlertViewController.Instance.Tell(LocKey.PURCHASE_STILL_PENDING);
    }

    /// <summary>
    /// Tells the caller. If no screen waits, the player is told that a paid purchase is late, and that a late one has arrived.
    /// </summary>
    public void Report(bool success, PurchaseEvent? payment = null)
    {
        var data = new StorePurchaseData(product, payment);
        bool wasLate = isLate;
        isLate = !success && (isLate || data.IsPurchaseComplete());
        Action<bool, StorePurchaseData>? caller = Caller;
        Caller = null;
        AlertViewController.Instance.Close(patience);
        if (caller is not null)
            caller(success, data);
        else if (isLate != wasLate)
            TellResult(success, data);
    }

    private static void TellResult(bool success, StorePurchaseData data)
    {
        if (success)
            ToastViewController.Instance.Show(LocKey.PURCHASE_THANK_YOU);
        else
            Checkout.OfferRetry(data, TellResult);
    }

    public sealed class Payment(PurchaseEvent purchase)
    {
        public PurchaseEvent Event => purchase;

        /// <summary>The server was asked to grant it and hasn't answered yet.</summary>
        public bool IsAsked { get; set; }
    }
}
