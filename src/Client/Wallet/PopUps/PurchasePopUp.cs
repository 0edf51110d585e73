namespace EmberAndOath.Client;

/// <summary>Sells what is lacking in the middle of something else, and then leads back to that.</summary>
public abstract class PurchasePopUp(Func<PurchaseView, ViewFrame> layout) : UIModalViewController<PurchaseView>(layout)
{
    /// <summary>Raised after a purchase, once the pop-up has closed.</summary>
    protected abstract Signal PurchasedEvent { get; }

    /// <param name="afterPurchase">Takes the place of whoever listened before.</param>
    public void Show(UIViewController parent, Action? afterPurchase = null)
    {
        PurchasedEvent.Clear();
        if (afterPurchase is not null)
            PurchasedEvent.SetListener(afterPurchase);
        parent.Present(this);
    }

    protected override void Connect()
    {
        foreach (ShopStoreItem item in view.tiles.OfType<ShopStoreItem>())
            item.OnBuyStoreItem += (productType, purchaseData) => Checkout.Buy(productType, _ => OnPurchased(), purchaseData);
        foreach (ShopVirtualItem item in view.tiles.OfType<ShopVirtualItem>())
            item.OnBuyVirtualItem += productType => Screens.Get<VirtualPurchaseController>().BuyVirtualItem(productType, OnPurchased, this);
    }

    // The player may have closed it before the answer came. Then it leads back only while the opener is still on top.
    protected virtual void OnPurchased()
    {
        if (IsDestroyed)
            return;

        if (IsOpen() || (Presenter is { IsDestroyed: false } opener && opener.IsOpen() && !opener.IsPresentingModal()))
            Close(PurchasedEvent.Invoke);
    }
}
