namespace EmberAndOath.Client;

/// <summary>
/// Asks the server to grant what was paid, then closes the transaction in the store. The server grants each transaction only once, so it
/// is safe to ask it again.
/// </summary>
/// <param name="finish">Closes a transaction in the store.</param>
internal sealed class PurchaseGrants(Action<PurchaseEvent> finish)
{
    public void Request(OpenPurchase purchase) => purchase.Payments.ToList().ForEach(payment => Request(purchase, payment));

    private static float PriceInDollars(StoreProduct product, PurchaseEvent payment)
    {
        if (Finance.ConvertToUSD(payment.isoCurrencyCode, payment.localizedPrice) is { } dollars)
            return dollars;

        Log.Error($"Missing conversion rate for currency {payment.isoCurrencyCode}");
        return product.referencePrice;
    }

    private void Request(OpenPurchase purchase, OpenPurchase.Payment payment)
    {
        if (payment.IsAsked || InformationController.SignedInUser is not { } user)
            return;

        if (!InformationController.Instance.GameData.storeProductsMap.TryGetValue(purchase.Product, out StoreProduct? product))
        {
            Log.Error($"Couldn't get product for {purchase.Product}");
            purchase.Report(false);
            return;
        }

        // A purchase without a buyer, such as a renewed subscription, belongs to the player who is signed in now. He is stored, so that
        // it still belongs to him if the server can't be reached.
        PurchaseOrder order = purchase.Order ?? new PurchaseOrder();
        if (order.buyerId == 0)
        {
            order = order with { buyerId = user.accountInfo.userId };
            purchase.Keep(order);
        }
        if (order.buyerId != user.accountInfo.userId)
        {
            RemoveIfDeleted(order.buyerId, purchase, order, order with { buyerId = 0 });
            return;
        }

        payment.IsAsked = true;
        PurchaseEvent paid = payment.Event;
        int timesRead = InformationController.Instance.TimesRead;
        ShopService.BuyStoreProduct(paid.transactionId, purchase.Product, paid.receipt, PriceInDollars(product, paid),
            order.giftToUserId, order.purchaseData, (result, userInfoJson) =>
            {
                Log.Info($"PurchaseStoreProduct result={result}");
                payment.IsAsked = false;
                bool isOvertaken = order.buyerId == InformationController.LocalUserId && InformationController.Instance.TimesRead != timesRead;
                if (result == ShopServiceResult.SUCCESS && isOvertaken)
                    RecordFetcher.Instance.Fetch(() => Complete(purchase, payment, product, order, userInfoJson: null));   // this one may be outdated
                else if (result == ShopServiceResult.SUCCESS)
                    Complete(purchase, payment, product, order, userInfoJson);
                else if (order.buyerId == InformationController.LocalUserId)
                    purchase.Report(false, paid);

                if (result != ShopServiceResult.SUCCESS && order.giftToUserId != 0)
                    RemoveIfDeleted(order.giftToUserId, purchase, order, order with { giftToUserId = 0 });
            });
    }

    /// <summary>A payment must not die with an account: the order goes on without a buyer or receiver who no longer exists.</summary>
    private void RemoveIfDeleted(long userId, OpenPurchase purchase, PurchaseOrder order, PurchaseOrder without) =>
        ShopModule.CheckGiftUser(userId, purchase.Product, order.purchaseData, result =>
        {
            // Also asked about buyers, since no other request says for certain that an account doesn't exist.
            if (result != ShopModuleResult.GIFT_USER_NOT_FOUND || !order.IsSameAs(purchase.Order))
                return;

            purchase.Keep(without);
            Request(purchase);
        });

    /// <param name="userInfoJson">Null if the record has been fetched since.</param>
    private void Complete(OpenPurchase purchase, OpenPurchase.Payment payment, StoreProduct product, PurchaseOrder order, string? userInfoJson)
    {
        PurchaseEvent paid = payment.Event;
        if (!purchase.Payments.Remove(payment))
            return;   // completed by another answer, as the server is asked again while the record is fetched

        // Only after the store has closed the transaction: until then it may report it again.
        if (ServiceCall.Try(() => finish(paid)))
            purchase.ForgetOrder();

        AnalyticsController analytics = AnalyticsController.Instance;
        bool isSubscription = product.persistence == StoreProductPersistence.SUBSCRIPTION;
        bool isBuyerHere = order.buyerId == InformationController.LocalUserId;
        if (!isSubscription)
            analytics.LogPurchase(paid.transactionId, product, (float)paid.localizedPrice, paid.isoCurrencyCode, paid.receipt);
        if (isBuyerHere && userInfoJson is not null)
            InformationController.Instance.SetUserInfo(userInfoJson);
        if (isSubscription)
        {
            analytics.LogEvent(AnalyticsController.VIP_SIGN_UP, new() { [AnalyticsController.VIP_TYPE] = $"{purchase.Product}" });
            analytics.LogSubscription(paid with { storeSpecificId = product.googlePlayStoreId ?? "" });
        }

        if (isBuyerHere)
            purchase.Report(true, paid);
        if (order.giftToUserId != 0)
            analytics.LogEvent(AnalyticsController.SEND_GIFT, new() { [AnalyticsController.PRODUCT] = $"{purchase.Product}" });
    }
}
