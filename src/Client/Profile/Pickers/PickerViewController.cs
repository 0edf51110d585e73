namespace EmberAndOath.Client;

/// <summary>
/// A modal in which the player chooses one of several things. It reports the choice when it has closed, so that the screen that opened
/// it can open other modals.
/// </summary>
public abstract class PickerViewController<TView>(Func<TView, ViewFrame> layout) : UIModalViewController<TView>(layout)
    where TView : View, new()
{
    /// <summary>Set if the player chooses the contents of a bundle. Then nothing is locked or for sale.</summary>
    protected bool bundleSelectionMode;

    protected static UserInfo User => InformationController.Instance.UserInfo;
    protected static bool IsVip => User.economyInfo.vipSubscriptionActive.Value;

    /// <summary>Calls back at once if the player may use the look, and otherwise after he has bought it.</summary>
    protected void Obtain<TLook>(Wardrobe<TLook> wardrobe, TLook look, Action then) where TLook : struct, Enum
    {
        if (bundleSelectionMode || !wardrobe.IsLocked(look))
            then();
        else
            Screens.Get<VirtualPurchaseController>().BuyLook(wardrobe.ProductOf(look), then, this);
    }

    protected void OfferVip(Action? whenBought = null) => Screens.Get<PurchaseSubscriptionViewController>().Show(this, whenBought);
}
