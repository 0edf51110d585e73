/*
 * Keeps the chosen receiver and sends that player's id with each purchase. Both pickers end in
 * SetReceiver, which stores the record and redraws the view, and BuyStoreItem reads the stored
 * record when the player buys. Opening the tab forgets the receiver, so a gift needs a new choice
 * after each opening.
 */
namespace EmberAndOath.Client;

/// <summary>The tab in which the player buys diamonds or a battle pass for another player.</summary>
public sealed class ShopSendGiftSectionViewController() : ShopSectionViewController<ShopSendGiftSectionView>(ShopSendGiftSectionView.Build)
{
    private UserInfo? userInfo;

    public override void Open()
    {
        base.Open();
        userInfo = null;
        view.Show(userInfo);
    }

    public override void BuyStoreItem(StoreProductType productType, Dictionary<string, object?>? purchaseData)
    {
        if (userInfo is null)
            AlertViewController.Instance.Tell(LocKey.YOU_NEED_TO_SELECT_A_PLAYER);
        else
            Checkout.Buy(productType, _ => AlertViewController.Instance.Tell(LocKey.GIFT_SENT), purchaseData, userInfo.accountInfo.userId);
    }

    public void SelectFriend() => Screens.Get<FriendPickerViewController>().Show(count: 1, this, userIds =>
    {
        SetReceiver(null);   // until the friend's record is loaded, a gift would still go to the receiver chosen before
        // If the lookup fails, the receiver stays null and BuyStoreItem asks for a player instead
        // of starting a purchase.
        CacheManager.Instance.GetUserInfo(userIds[0], (found, friend) => SetReceiver(found ? friend : null));
    });

    public void SearchUser()
    {
        UserPickerViewController picker = Screens.Get<UserPickerViewController>();
        picker.OnSelectUser.SetListener(SetReceiver);
        Present(picker);
    }

    public void SetReceiver(UserInfo? receiver)
    {
        // The friend's record arrives by callback, perhaps after the player has left the tab. It
        // is then dropped, and neither the field nor the view changes.
        if (!IsShown)
            return;

        userInfo = receiver;
        view.UpdatePlayer(userInfo);
    }

    protected override void ShowRecords() => view.Show(userInfo);

    protected override void Connect()
    {
        base.Connect();
        view.selectFriendButton.onClick += SelectFriend;
        view.searchUserButton.onClick += SearchUser;
    }
}
