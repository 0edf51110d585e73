namespace EmberAndOath.Client;

/// <summary>
/// Purchases that the player has paid in the store and the server hasn't granted yet. The server grants each transaction only once,
/// so it is safe to ask it again.
/// </summary>
/// <param name="finish">Closes a transaction in the store.</param>
/// <param name="report">Called with the result of each confirmation.</param>
internal sealed class PaidPurchases(PurchaseOrders orders, Action<PurchaseEvent> finish, Action<bool, StorePurchaseData> report)
{
    private readonly List<Paid> pending = [];

    public bool Has(StoreProductType productType) => pending.Exists(paid => paid.Type == productType);

    public void Add(StoreProductType productType, PurchaseEvent purchase)
    {
        if (!pending.Exists(paid => paid.Purchase.transactionId == purchase.transactionId))
            pending.Add(new Paid(productType, purchase));
        Confirm(productType);
    }

    public void Confirm(StoreProductType productType) => pending.FindAll(paid => paid.Type == productType).ForEach(Confirm);

    public void ConfirmAll() => pending.ToList().ForEach(Confirm);

    private static float PriceInDollars(StoreProduct product, PurchaseEvent purchase)
    {
        if (Finance.ConvertToUSD(purchase.isoCurrencyCode, purchase.localizedPrice) is { } dollars)
            return dollars;

        Log.Error($"Missing conversion rate for currency {purchase.isoCurrencyCode}");
        return product.referencePrice;
    }

    private void Confirm(Paid paid)
    {
        if (paid.IsAsked || InformationController.SignedInUser is not { } user)
            return;

        if (!InformationController.Instance.GameData.storeProductsMap.TryGetValue(paid.Type, out StoreProduct? product))
        {
            Log.Error($"Couldn't get product for {paid.Type}");
            report(false, new StorePurchaseData(paid.Type));
            return;
        }

        // A purchase without an order, such as a renewed subscription, belongs to the player who is signed in now. It is stored, so that
        // it still belongs to the same player if the server can't be reached.
        if (orders.Find(paid.Type) is not { } order)
        {
            order = new PurchaseOrder(user.accountInfo.userId);
            orders.Keep(paid.Type, order);
        }
        if (order.buyerId != user.accountInfo.userId)
            return;

        paid.IsAsked = true;
        PurchaseEvent purchase = paid.Purchase;
        ShopService.BuyStoreProduct(purchase.transactionId, paid.Type, purchase.receipt, PriceInDollars(product, purchase),
            order.giftToUserId, order.purchaseData, (result, userInfoJson) =>
            {
                Log.Info($"PurchaseStoreProduct result={result}");
                paid.IsAsked = false;
                if (result == ShopServiceResult.SUCCESS)
                    Complete(paid, product, order, userInfoJson);
                else if (order.buyerId == InformationController.LocalUserId)
                    report(false, new StorePurchaseData(paid.Type, purchase));
            });
    }

    private void Complete(Paid paid, StoreProduct product, PurchaseOrder order, string? userInfoJson)
    {
        PurchaseEvent purchase = paid.Purchase;
        pending.Remove(paid);

        // The order is deleted only after the store has closed the transaction: until then the store may report it again, and the order
        // says whose it is.
        if (ServiceCall.Try(() => finish(purchase)) && !Has(paid.Type))
            orders.Forget(paid.Type);

        AnalyticsController analytics = AnalyticsController.Instance;
        bool isSubscription = product.persistence == StoreProductPersistence.SUBSCRIPTION;
        bool isBuyerHere = order.buyerId == InformationController.LocalUserId;
        if (!isSubscription)
            analytics.LogPurchase(purchase.transactionId, product, (float)purchase.localizedPrice, purchase.isoCurrencyCode, purchase.receipt);
        if (isBuyerHere)
            InformationController.Instance.SetUserInfo(userInfoJson);
        if (isSubscription)
        {
            analytics.LogEvent(AnalyticsController.VIP_SIGN_UP, new() { [AnalyticsController.VIP_TYPE] = $"{paid.Type}" });
            analytics.LogSubscription(purchase with { storeSpecificId = product.googlePlayStoreId ?? "" });
        }

        if (isBuyerHere)
            report(true, new StorePurchaseData(paid.Type, purchase));
        if (order.giftToUserId != 0)
            analytics.LogEvent(AnalyticsController.SEND_GIFT, new() { [AnalyticsController.PRODUCT] = $"{paid.Type}" });
    }

    private sealed class Paid(StoreProductType type, PurchaseEvent purchase)
    {
        public StoreProductType Type => type;

        public PurchaseEvent Purchase => purchase;

        /// <summary>The server was asked to grant it and hasn't answered yet.</summary>
        public bool IsAsked { get; set; }
    }
}
