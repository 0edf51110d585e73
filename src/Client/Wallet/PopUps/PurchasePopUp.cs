namespace EmberAndOath.Client;

/// <summary>
/// Sells what the player needs for something else, such as diamonds for a skin. After the purchase it closes, and the screen that
/// opened it can go on.
/// </summary>
public abstract class PurchasePopUp(Func<PurchaseView, ViewFrame> layout) : UIModalViewController<PurchaseView>(layout)
{
    /// <summary>Raised after a purchase, when the pop-up has closed.</summary>
    protected abstract Signal PurchasedEvent { get; }

    /// <param name="afterPurchase">The only listener: it replaces an earlier one.</param>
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
            item.OnBuyStoreItem += (productType, purchaseData) => Checkout.Buy(productType, _ => OnPurchased(), purchaseData, screen: this);
        foreach (ShopVirtualItem item in view.tiles.OfType<ShopVirtualItem>())
            item.OnBuyVirtualItem += productType => Screens.Get<VirtualPurchaseController>().BuyVirtualItem(productType, OnPurchased, this);
    }

    // The player may have closed the pop-up before the answer came. Then its opener goes on only if no other screen covers it.
    protected virtual void OnPurchased()
    {
        if (IsDestroyed)
            return;

        if (IsOpen() || (Presenter is { IsDestroyed: false } opener && opener.IsOpen() && !opener.IsPresentingModal()))
            Close(PurchasedEvent.Invoke);
    }
}
