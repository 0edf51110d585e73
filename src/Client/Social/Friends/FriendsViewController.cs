namespace EmberAndOath.Client;

/// <summary>The tabs in the chat's window for friends, requests, the search for players, and blocked players.</summary>
public sealed class FriendsViewController() : UIViewController<FriendsView>(FriendsView.Build)
{
    private UITabBarController tabs = null!;

    public override void Open()
    {
        base.Open();
        tabs.Open();
    }

    protected override void Connect() => tabs = AddTabs(view.tabs, view.room,
        new FriendListViewController(), new PendingFriendsViewController(), new AddFriendViewController(), new BlockedUsersViewController());
}
