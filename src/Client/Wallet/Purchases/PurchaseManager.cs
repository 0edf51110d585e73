using System.Collections;

namespace EmberAndOath.Client;

/// <summary>
/// Handles all purchases for money. A paid purchase stays open in the store until the server has granted it, so it survives a lost
/// connection and a restart of the game.
/// </summary>
public sealed class PurchaseManager : Singleton<PurchaseManager>, IStoreListener
{
    /// <summary>How often the server is asked again to grant paid purchases.</summary>
    private const float RETRY_SECONDS = 60;

    private readonly Dictionary<StoreProductType, OpenPurchase> purchases = [];

    private PurchaseOrders orders = null!;
    private PurchaseGrants grants = null!;

    public IStoreController? StoreController { get; private set; }

    public bool Initialized { get; private set; }

    /// <summary>The product that the player chose on the store's own pages, from which the game was started.</summary>
    public StoreProductType? PromotionalPurchaseProduct { get; private set; }

    private static GameData GameData => InformationController.Instance.GameData;

    public string GetProductPriceString(StoreProductType productType) =>
        (Initialized ? StoreController!.Find($"{productType}")?.localizedPriceString : null)
        ?? (GameData.storeProductsMap.TryGetValue(productType, out StoreProduct? product) ? Formats.Dollars(product.referencePrice) : "");

    /// <summary>
    /// Calls back once, except in three cases: the server refuses the receiver of the gift, another screen buys the same product before
    /// this purchase is over, or the session ends before that.
    /// </summary>
    /// <param name="giftToUserId">0 if it isn't a gift.</param>
    public void Buy(
        StoreProductType productType, long giftToUserId, Dictionary<string, object?>? purchaseData, Action<bool, StorePurchaseData>? callback)
    {
        if (!Initialized)
        {
            Refuse(productType, LocKey.STORE_UNAVAILABLE, callback);
            return;
        }

        if (!GameData.storeProductsMap.TryGetValue(productType, out StoreProduct? product))
        {
            Log.Error($"Couldn't get product for {productType}");
            callback?.Invoke(false, new StorePurchaseData(productType));
            return;
        }

        if (giftToUserId == 0 && !InformationController.Instance.UserInfo.economyInfo.MayBuy(productType))
        {
            Refuse(productType, LocKey.OFFER_HAS_ENDED, callback);
            return;
        }

        var order = new PurchaseOrder(InformationController.LocalUserId, giftToUserId, purchaseData);
        if (giftToUserId == 0)
            Order(product, order, callback);
        else if (product.persistence != StoreProductPersistence.CONSUMABLE)
            Refuse(productType, LocKey.GIFT_NOT_POSSIBLE, callback);   // the store binds such a product to the buyer's account
        else
            CheckReceiver(product, order, callback);
    }

    /// <summary>Tells the player that he has paid and the goods are late. He can try again; the game does so by itself, too.</summary>
    public void OfferRetry(StorePurchaseData storePurchaseData, Action<bool, StorePurchaseData>? callback) =>
        Find(storePurchaseData.productType).OfferRetry(() => ConfirmPurchase(storePurchaseData, callback));

    /// <summary>True from the order until the server has granted the product, or the store has refused it.</summary>
    public bool IsPending(StoreProductType productType) =>
        purchases.GetValueOrDefault(productType) is { IsInStore: true } or { IsPaid: true };

    /// <summary>Asks the server again to grant a paid purchase.</summary>
    public void ConfirmPurchase(StorePurchaseData storePurchaseData, Action<bool, StorePurchaseData>? callback)
    {
        OpenPurchase purchase = Find(storePurchaseData.productType);
        if (!purchase.IsPaid)
            return;   // granted in the meantime

        purchase.Caller = callback;
        grants.Request(purchase);
    }

    /// <summary>Only writes to the log, because the store reports all unfinished purchases at every start.</summary>
    public void RestorePurchases()
    {
        if (Initialized)
            Log.Info("Restore purchases");
    }

    protected override void Start() => StartRoutine(Initialize());

    void IStoreListener.OnInitialized(IStoreController controller)
    {
        Log.Info("Purchase Manager initialize success");
        StoreController = controller;
        Initialized = true;
    }

    void IStoreListener.OnInitializeFailed(string reason, string message)
    {
        Initialized = false;
        Log.Error($"Purchase Manager failed to initialize, error = {reason}, message = {message}");
    }

    void IStoreListener.OnPurchaseFailed(string productId, string reason)
    {
        Log.Info($"Purchase failed: {reason}");
        OpenPurchase purchase = Find(TypeOf(productId));
        purchase.IsInStore = false;
        purchase.ForgetOrder();
        purchase.TellFailed();
    }

    void IStoreListener.ProcessPurchase(PurchaseEvent purchaseEvent)
    {
        Log.Info($"ProcessPurchase {purchaseEvent.productId}");
        OpenPurchase purchase = Find(TypeOf(purchaseEvent.productId));
        purchase.IsInStore = false;
        if (!purchase.Payments.Exists(payment => payment.Event.transactionId == purchaseEvent.transactionId))
            purchase.Payments.Add(new OpenPurchase.Payment(purchaseEvent));
        grants.Request(purchase);
    }

    void IStoreListener.OnPromotionalPurchase(string productId)
    {
        Log.Info($"Received promotional purchase intent for product: {productId}");
        PromotionalPurchaseProduct = TypeOf(productId);
    }

    private static StoreProductType TypeOf(string productId) =>
        Enum.TryParse(productId, out StoreProductType type) ? type : StoreProductType.UNSUPPORTED;

    private static List<ProductDefinition> DefineProducts()
    {
        List<ProductDefinition> products = [];
        foreach ((StoreProductType type, StoreProduct product) in GameData.storeProductsMap)
        {
            if (string.IsNullOrEmpty(product.googlePlayStoreId))
                Log.Error($"No store package id found for product {type}");
            else
                products.Add(new ProductDefinition($"{type}", product.persistence.GetProductType(), product.googlePlayStoreId));
        }
        return products;
    }

    private static void Refuse(StoreProductType productType, LocKey reason, Action<bool, StorePurchaseData>? callback)
    {
        AlertViewController.Instance.Tell(reason);
        callback?.Invoke(false, new StorePurchaseData(productType));
    }

    private IEnumerator Initialize()
    {
        if (Scenes.FindFirst<GamingServicesController>() is not { } gamingServices)
        {
            Log.Error("The purchase service needs a GamingServicesController");
            yield break;
        }

        yield return Wait.Until(() => gamingServices.Initialized && InformationController.Instance.Initialized);
        if (PlatformServices.Store is not { } store || DefineProducts() is not { Count: > 0 } products)
            yield break;

        orders = new PurchaseOrders();
        grants = new PurchaseGrants(payment => StoreController!.ConfirmPendingPurchase(payment));

        WhileAlive.Listen(InformationController.Instance.OnSessionEnded, ForgetCallers);
        WhileAlive.Listen(InformationController.Instance.OnAccountLoaded, RequestGrants);   // the player may be the buyer of a pending purchase
        WhileAlive.Listen(ConnectionManager.Instance.connectionReadyEvent, RequestGrants);
        ServiceCall.Try(() => store.Initialize(products, this));
        StartRoutine(Routines.Every(RETRY_SECONDS, RequestGrants));
    }

    private void CheckReceiver(StoreProduct product, PurchaseOrder order, Action<bool, StorePurchaseData>? callback) =>
        ServerCall.Start(this, call => ShopModule.CheckGiftUser(order.giftToUserId, product.type, order.purchaseData, result =>
        {
            if (call.Succeeded(result))
                Order(product, order, callback);
        }));

    // The store reports a purchase with its product only, so a second purchase of the same product has to wait. Otherwise its order
    // would replace the first one's, and with it the receiver.
    private void Order(StoreProduct product, PurchaseOrder order, Action<bool, StorePurchaseData>? callback)
    {
        OpenPurchase purchase = Find(product.type);
        if (!IsPending(product.type))
            Pay(purchase, product, order, callback);
        else if (!order.IsSameAs(purchase.Order))
            Refuse(product.type, LocKey.PURCHASE_STILL_PENDING, callback);
        else if (purchase.IsInStore || purchase.Payments.TrueForAll(static payment => payment.IsUnderWay))
            purchase.AskForPatience(callback);
        else
            ConfirmPurchase(new StorePurchaseData(product.type), callback);
    }

    private void Pay(OpenPurchase purchase, StoreProduct product, PurchaseOrder order, Action<bool, StorePurchaseData>? callback)
    {
        StoreListing? listing = StoreController!.Find($"{product.type}");
        if (listing is not { availableToPurchase: true })
        {
            Log.Error($"Product {(listing is null ? "not found" : "not available for purchase")} type={product.type}");
            callback?.Invoke(false, new StorePurchaseData(product.type));
            return;
        }

        if (!purchase.Keep(order))
        {
            purchase.ForgetOrder();
            Refuse(product.type, LocKey.ERROR_STORAGE_UNAVAILABLE, callback);
            return;
        }

        purchase.Caller = callback;
        purchase.IsInStore = true;
        if (!ServiceCall.Try(() => AskStore(product, listing)))
            ((IStoreListener)this).OnPurchaseFailed(listing.id, "Unknown");
    }

    private void AskStore(StoreProduct product, StoreListing listing)
    {
        EconomyInfo economy = InformationController.Instance.UserInfo.economyInfo;
        if (product.persistence == StoreProductPersistence.SUBSCRIPTION && economy.vipSubscriptionActive.Value
            && StoreController!.Find($"{economy.vipSubscriptionInfo.productType.Value}") is { } old)
        {
            Log.Info($"Upgrade subscription new: {listing.id} old: {old.id}");
            StoreController.UpgradeDowngradeSubscription(old.id, listing.id);
        }
        else
        {
            Log.Info($"Buying {listing.id}...");
            StoreController!.InitiatePurchase(listing.id);
        }
    }

    private OpenPurchase Find(StoreProductType product)
    {
        if (!purchases.TryGetValue(product, out OpenPurchase? purchase))
            purchases[product] = purchase = new OpenPurchase(product, orders);
        return purchase;
    }

    private void RequestGrants() => purchases.Values.ToList().ForEach(grants.Request);

    private void ForgetCallers() => purchases.Values.ToList().ForEach(static purchase => purchase.Caller = null);
}
