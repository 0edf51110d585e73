using System.Globalization;

namespace EmberAndOath.Local;

public enum PretendBuyer { IS_ASKED, PAYS, CANCELS }

/// <summary>A store that takes no money. Like a real one it keeps purchases, even over a restart, until the game confirms them.</summary>
public sealed class PretendStore : IPretendService, IStore, IStoreController
{
    private IReadOnlyList<ProductDefinition> products = [];
    private IStoreListener? listener;

    /// <summary>Lets a test pay or cancel without <see cref="PretendPayment"/>.</summary>
    public PretendBuyer Buyer { get; set; }

    public string Currency { get; set; } = "USD";

    /// <summary>The product that the player has chosen on the store's own pages before the game started.</summary>
    public StoreProductType? Promoted { get; set; }

    /// <summary>How often money would have been taken in this run.</summary>
    public int Payments { get; private set; }

    public List<(string Old, string New)> SubscriptionChanges { get; } = [];

    public List<PurchaseEvent> Pending
    {
        get => File.Exists(PendingFile) ? SharedJson.Read<List<PurchaseEvent>>(File.ReadAllText(PendingFile)) : [];
        private set => WholeFile.Write(PendingFile, SharedJson.Write(value));
    }

    private static string PendingFile => Path.Join(Folders.Persistent, "pretendStore.json");

    public void Install() => PlatformServices.Store = this;

    /// <summary>Tests also call this for purchases outside the game, such as a renewal or one of the store's vouchers.</summary>
    public void Pay(string productId)
    {
        string orderId = $"PRETEND.{Guid.NewGuid():N}";
        string storeId = products.Single(product => product.id == productId).storeSpecificId;
        string json = SharedJson.Write(new { orderId, productId = storeId, purchaseTime = ServerClock.Now, purchaseToken = orderId });
        string receipt = SharedJson.Write(new { Store = "Pretend", Payload = SharedJson.Write(new { json, signature = "pretend" }) });
        var purchase = new PurchaseEvent(productId, orderId, receipt, PriceOf(productId), Currency);
        Pending = [.. Pending, purchase];
        Payments++;
        MainThread.Post(() => listener?.ProcessPurchase(purchase));
    }

    /// <summary>Stops reporting to the game until it starts the store again, as if it had been killed.</summary>
    public void Disconnect() => listener = null;

    public StoreListing? Find(string productId) => products.Any(product => product.id == productId)
        ? new StoreListing(productId, string.Create(CultureInfo.InvariantCulture, $"${PriceOf(productId):0.00}"), availableToPurchase: true)
        : null;

    public void InitiatePurchase(string productId)
    {
        if (Pending.Exists(purchase => purchase.productId == productId))
            Fail(productId, "DuplicateTransaction");
        else if (Buyer == PretendBuyer.IS_ASKED)
            PretendPayment.Ask(productId, Find(productId)!.localizedPriceString, Decide);
        else
            Decide(Buyer == PretendBuyer.PAYS);

        void Decide(bool pays)
        {
            if (pays)
                Pay(productId);
            else
                Fail(productId, "UserCancelled");
        }
    }

    void IStore.Initialize(IReadOnlyList<ProductDefinition> products, IStoreListener listener)
    {
        this.products = products;
        this.listener = listener;
        listener.OnInitialized(this);
        if (Promoted is { } promoted)
            listener.OnPromotionalPurchase($"{promoted}");
        Pending.ForEach(listener.ProcessPurchase);
    }

    void IStoreController.UpgradeDowngradeSubscription(string oldProductId, string newProductId)
    {
        SubscriptionChanges.Add((oldProductId, newProductId));
        InitiatePurchase(newProductId);
    }

    void IStoreController.ConfirmPendingPurchase(PurchaseEvent purchaseEvent) =>
        Pending = Pending.FindAll(purchase => purchase.transactionId != purchaseEvent.transactionId);

    private static decimal PriceOf(string productId) =>
        (decimal)InformationController.Instance.GameData.storeProductsMap[Enum.Parse<StoreProductType>(productId)].referencePrice;

    private void Fail(string productId, string reason) => MainThread.Post(() => listener?.OnPurchaseFailed(productId, reason));
}
