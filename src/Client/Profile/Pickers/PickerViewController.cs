namespace EmberAndOath.Client;

/// <summary>
/// A modal in which one thing is chosen. The choice is reported once the picker has gone, so that whoever opened it is on top again.
/// </summary>
public abstract class PickerViewController<TView>(Func<TView, ViewFrame> layout) : UIModalViewController<TView>(layout)
    where TView : View, new()
{
    /// <summary>It chooses among the contents of a bundle that is being bought: nothing is locked or sold here.</summary>
    protected bool bundleSelectionMode;

    protected static UserInfo User => InformationController.Instance.UserInfo;
    protected static bool IsVip => User.economyInfo.vipSubscriptionActive.Value;

    /// <summary>Goes on at once with a look that the player may have, and with any other once it is bought.</summary>
    protected void Obtain<TLook>(Wardrobe<TLook> wardrobe, TLook look, Action then) where TLook : struct, Enum
    {
        if (bundleSelectionMode || !wardrobe.IsLocked(look))
            then();
        else
            Screens.Get<VirtualPurchaseController>().BuyVirtualItem(wardrobe.ProductOf(look), then, this);
    }

    protected void OfferVip(Action? whenBought = null) => Screens.Get<PurchaseSubscriptionViewController>().Show(this, whenBought);
}
