namespace EmberAndOath.Client;

/// <summary>Offers only the subscription that the player chose on the store's own pages.</summary>
public sealed class PurchasePromotionalSubscriptionViewController() : PurchasePopUp(PurchaseLayout.Subscriptions)
{
    public Signal subscriptionPurchasedEvent = new();

    protected override Signal PurchasedEvent => subscriptionPurchasedEvent;

    public void Open(StoreProductType productType)
    {
        UIManager.PresentModal(this);
        foreach (ShopStoreItem item in view.tiles.OfType<ShopStoreItem>())
            item.Active = item.GetProductType() == productType;
    }

    // Whoever has closed it already is thanked by the checkout.
    protected override void OnPurchased()
    {
        if (!IsDestroyed && IsOpen())
            AlertViewController.Instance.Tell(LocKey.PURCHASE_THANK_YOU, base.OnPurchased);
        else
            base.OnPurchased();
    }
}
