namespace EmberAndOath.Client;

/// <summary>Buys diamonds or a pass for somebody else.</summary>
public sealed class ShopSendGiftSectionViewController() : ShopSectionViewController<ShopSendGiftSectionView>(ShopSendGiftSectionView.Build)
{
    private UserInfo? userInfo;

    public override void Open()
    {
        base.Open();
        view.Show(userInfo = null);
    }

    public override void BuyStoreItem(StoreProductType productType, Dictionary<string, object?>? purchaseData)
    {
        if (userInfo is null)
            AlertViewController.Instance.Tell(LocKey.YOU_NEED_TO_SELECT_A_PLAYER);
        else
            Checkout.Buy(productType, _ => AlertViewController.Instance.Tell(LocKey.GIFT_SENT), purchaseData, userInfo.accountInfo.userId);
    }

    public void SelectFriend()
    {
        FriendPickerViewController picker = Screens.Get<FriendPickerViewController>();
        picker.Count = 1;
        picker.OnSelectFriends.SetListener(userIds =>
        {
            SetReceiver(null);   // or a quick click would send the gift to the one chosen before
            CacheManager.Instance.GetUserInfo(userIds[0], (found, friend) => SetReceiver(found ? friend : null));
        });
        Present(picker);
    }

    public void SearchUser()
    {
        UserPickerViewController picker = Screens.Get<UserPickerViewController>();
        picker.OnSelectUser.SetListener(SetReceiver);
        Present(picker);
    }

    public void SetReceiver(UserInfo? receiver)
    {
        if (IsShown)
            view.UpdatePlayer(userInfo = receiver);
    }

    protected override void ShowRecords() => view.Show(userInfo);

    protected override void Connect()
    {
        base.Connect();
        view.selectFriendButton.onClick += SelectFriend;
        view.searchUserButton.onClick += SearchUser;
    }
}
