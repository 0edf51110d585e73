namespace EmberAndOath.Client;

/// <summary>Sells a triple bundle in a pop-up. Nothing opens it at present, because the shop sells these bundles among its offers.</summary>
public sealed class TripleBundleViewController() : UIModalViewController<PurchaseView>(Build)
{
    private StoreProductType productType;

    private ShopStoreTripleBundleItem Item => (ShopStoreTripleBundleItem)view.tiles[0];

    /// <summary>The menu never shows it by itself.</summary>
    public bool ShouldShow() => false;

    public void ShowTripleBundle(StoreProductType productType, UIViewController parent)
    {
        this.productType = productType;
        parent.Present(this);
    }

    public override void Open()
    {
        base.Open();
        Item.Initialize(productType);
        BundleOffers.LogShown(productType);
    }

    public void BuyItem(StoreProductType productType, Dictionary<string, object?>? purchaseData) => Checkout.Buy(productType, _ =>
    {
        BundleOffers.EndWithAlert(productType);
        if (!IsDestroyed)
            Close();
    }, purchaseData, screen: this);

    protected override void Connect() => Item.OnBuyStoreItem += BuyItem;

    private static Modal Build(PurchaseView view) =>
        PurchaseLayout.Build(view, LocKey.SPECIAL_OFFERS, width: 1900, [new ShopStoreTripleBundleItem()]);
}
