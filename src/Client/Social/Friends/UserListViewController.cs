namespace EmberAndOath.Client;

/// <summary>A tab that lists players whom the player's record names. It is filled anew whenever it opens.</summary>
public abstract class UserListViewController<TItem>(LocKey whenEmpty)
    : UIViewController<UserListView<TItem>>(UserListView<TItem>.Saying(whenEmpty)) where TItem : FriendRow, new()
{
    protected static UserInfo User => InformationController.Instance.UserInfo;
    protected abstract IEnumerable<long> UserIds { get; }

    public override void Open()
    {
        base.Open();
        ShowRecords();
    }

    // The record may have changed while the others' names were fetched.
    protected override void ShowRecords() => CacheManager.Instance.GetUserInfos(UserIds, (success, userInfos) =>
    {
        if (success && !IsDestroyed)
            view.list.Show(Order(userInfos!.IntersectBy(UserIds, user => user.accountInfo.userId)));
    });

    protected virtual IEnumerable<UserInfo> Order(IEnumerable<UserInfo> userInfos) => userInfos;
}
