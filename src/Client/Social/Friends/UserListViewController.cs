namespace EmberAndOath.Client;

/// <summary>A tab that lists players by their ids, which are in the record of the signed-in player.</summary>
public abstract class UserListViewController<TItem>(LocKey whenEmpty)
    : UIViewController<UserListView<TItem>>(UserListView<TItem>.LayoutWith(whenEmpty)) where TItem : FriendRow, new()
{
    protected static UserInfo User => InformationController.Instance.UserInfo;
    protected abstract IEnumerable<long> UserIds { get; }

    public override void Open()
    {
        base.Open();
        ShowRecords();
    }

    // Reads UserIds again in the answer, because the record may have changed meanwhile.
    protected override void ShowRecords() => CacheManager.Instance.GetUserInfos(UserIds, (success, userInfos) =>
    {
        if (success && !IsDestroyed)
            view.list.Show(Order(userInfos!.IntersectBy(UserIds, user => user.accountInfo.userId)));
    });

    protected virtual IEnumerable<UserInfo> Order(IEnumerable<UserInfo> userInfos) => userInfos;
}
