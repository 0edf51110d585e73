namespace EmberAndOath.Client;

/// <summary>
/// Turns payments into goods: finds out whose a payment is, asks the server to grant it, then closes the transaction in the store and
/// tells the player. The server grants each transaction only once, so it is safe to ask it again.
/// </summary>
/// <param name="finish">Closes a transaction in the store.</param>
internal sealed class PurchaseGrants(Action<PurchaseEvent> finish)
{
    private static InformationController Records => InformationController.Instance;

    /// <summary>Takes up all payments for this product that aren't under way already.</summary>
    public void Request(OpenPurchase purchase)
    {
        List<OpenPurchase.Payment> payments = purchase.Payments.FindAll(static payment => !payment.IsUnderWay);
        if (payments.Count == 0 || InformationController.SignedInUser is null)
            return;

        if (!Records.GameData.storeProductsMap.TryGetValue(purchase.Product, out StoreProduct? product))
        {
            Log.Error($"Couldn't get product for {purchase.Product}");
            purchase.TellFailed();
            return;
        }

        PurchaseOrder order = FindOrder(purchase);
        if (IsHere(order.buyerId))
            payments.ForEach(payment => AskServer(purchase, payment, product, order));
        else
            ReplaceIfDeleted(order.buyerId, purchase, order, order with { buyerId = 0 });   // if so, who is here gets it
    }

    private static bool IsHere(long userId) => userId == InformationController.LocalUserId;

    // A purchase without a buyer, such as a renewed subscription, belongs to the player who is signed in now. He is stored, so that it
    // still belongs to him if the server can't be reached.
    private static PurchaseOrder FindOrder(OpenPurchase purchase)
    {
        PurchaseOrder order = purchase.Order ?? new PurchaseOrder();
        if (order.buyerId != 0)
            return order;

        order = order with { buyerId = InformationController.LocalUserId };
        purchase.Keep(order);
        return order;
    }

    private static float PriceInDollars(StoreProduct product, PurchaseEvent payment)
    {
        if (Finance.ConvertToUSD(payment.isoCurrencyCode, payment.localizedPrice) is { } dollars)
            return dollars;

        Log.Error($"Missing conversion rate for currency {payment.isoCurrencyCode}");
        return product.referencePrice;
    }

    private void AskServer(OpenPurchase purchase, OpenPurchase.Payment payment, StoreProduct product, PurchaseOrder order)
    {
        PurchaseEvent paid = payment.Event;
        int timesRead = Records.TimesRead;
        payment.IsUnderWay = true;
        ShopService.BuyStoreProduct(paid.transactionId, purchase.Product, paid.receipt, PriceInDollars(product, paid),
            order.giftToUserId, order.purchaseData, (result, userInfoJson) =>
            {
                Log.Info($"PurchaseStoreProduct result={result}");
                bool hasRecordChanged = Records.TimesRead != timesRead;   // since the request, so the record in the answer may be outdated
                if (result != ShopServiceResult.SUCCESS)
                    TakeFailure(purchase, payment, order);
                else if (hasRecordChanged && IsHere(order.buyerId))
                    RecordFetcher.Instance.Fetch(() => Complete(purchase, payment, product, order, userInfoJson: null));
                else
                    Complete(purchase, payment, product, order, userInfoJson);
            });
    }

    // The payment stays open, and the server will be asked again.
    private void TakeFailure(OpenPurchase purchase, OpenPurchase.Payment payment, PurchaseOrder order)
    {
        payment.IsUnderWay = false;
        if (IsHere(order.buyerId))
            purchase.TellLate(payment.Event);
        if (order.giftToUserId != 0)
            ReplaceIfDeleted(order.giftToUserId, purchase, order, order with { giftToUserId = 0 });   // if so, the buyer gets it
    }

    /// <summary>Replaces the order if this buyer or receiver no longer exists. A payment must not die with an account.</summary>
    private void ReplaceIfDeleted(long userId, OpenPurchase purchase, PurchaseOrder order, PurchaseOrder replacement) =>
        ShopModule.CheckGiftUser(userId, purchase.Product, order.purchaseData, result =>
        {
            // Also asked about buyers, since no other request says for certain that an account doesn't exist.
            if (result != ShopModuleResult.GIFT_USER_NOT_FOUND || !order.IsSameAs(purchase.Order))
                return;

            purchase.Keep(replacement);
            if (IsHere(order.buyerId))
                purchase.TellPlayerInsteadOfCaller();   // the screen for gifts would say that it was sent, but now the buyer gets it
            Request(purchase);
        });

    /// <param name="userInfoJson">Null if the record has been fetched since.</param>
    private void Complete(OpenPurchase purchase, OpenPurchase.Payment payment, StoreProduct product, PurchaseOrder order, string? userInfoJson)
    {
        PurchaseEvent paid = payment.Event;
        purchase.Payments.Remove(payment);

        // Only after the store has closed the transaction: until then it may report it again.
        if (ServiceCall.Try(() => finish(paid)))
            purchase.ForgetOrder();

        AnalyticsController analytics = AnalyticsController.Instance;
        bool isSubscription = product.persistence == StoreProductPersistence.SUBSCRIPTION;
        if (!isSubscription)
            analytics.LogPurchase(paid.transactionId, product, (float)paid.localizedPrice, paid.isoCurrencyCode, paid.receipt);
        if (IsHere(order.buyerId) && userInfoJson is not null)
            Records.SetUserInfo(userInfoJson);
        if (isSubscription)
        {
            analytics.LogEvent(AnalyticsController.VIP_SIGN_UP, new() { [AnalyticsController.VIP_TYPE] = $"{purchase.Product}" });
            analytics.LogSubscription(paid with { storeSpecificId = product.googlePlayStoreId ?? "" });
        }

        purchase.TellGranted(paid, IsHere(order.buyerId));
        if (order.giftToUserId != 0)
            analytics.LogEvent(AnalyticsController.SEND_GIFT, new() { [AnalyticsController.PRODUCT] = $"{purchase.Product}" });
    }
}
