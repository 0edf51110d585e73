namespace EmberAndOath.Client;

/// <summary>The side of the chat's window that is about people: friends, requests, the search, and who is blocked.</summary>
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
