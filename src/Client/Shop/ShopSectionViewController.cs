namespace EmberAndOath.Client;

/// <summary>A tab of the shop. It buys the products of its tiles, and lets bought currencies fly to their counters.</summary>
public abstract class ShopSectionViewController<TView>(Func<TView, ViewFrame> layout) : UIViewController<TView>(layout)
    where TView : ShopSectionView, new()
{
    protected static UserInfo User => InformationController.Instance.UserInfo;

    protected static VirtualPurchaseController virtualPurchaseController => Screens.Get<VirtualPurchaseController>();

    protected static ShopItemsAnimationsViewController shopItemsAnimationsViewController => Screens.Get<ShopItemsAnimationsViewController>();

    /// <summary>To be checked in every answer, because the player may have left the tab before it came.</summary>
    protected bool IsShown => !IsDestroyed && IsOpen();

    public virtual void BuyStoreItem(StoreProductType productType, Dictionary<string, object?>? purchaseData) =>
        Checkout.Buy(productType, OnPurchased, purchaseData, screen: this);

    public void BuyVirtualItem(VirtualCurrencyProductType productType) => virtualPurchaseController.BuyVirtualItem(productType, () =>
    {
        if (IsShown)
            OnVirtualPurchaseCallback(productType);
    }, this);

    protected override void Connect()
    {
        view.OnBuyStoreItem += BuyStoreItem;
        view.OnBuyVirtualItem += BuyVirtualItem;
    }

    protected virtual void OnPurchased(StorePurchaseData data)
    {
        if (IsShown && ShopItemsAnimationsViewController.HasAnimation(data.productType))
            shopItemsAnimationsViewController.Animate(data.productType, view.GetItemPosition(data.productType));
    }

    protected virtual void OnVirtualPurchaseCallback(VirtualCurrencyProductType productType) { }
}
