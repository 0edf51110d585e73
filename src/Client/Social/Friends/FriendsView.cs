/*
 * Places a row of tabs above the room for their pages. The tabs must stay in the order in which
 * FriendsViewController passes its controllers to AddTabs.
 */
namespace EmberAndOath.Client;

public sealed class FriendsView : View
{
    /// <summary>
    /// Index of the pending tab, which carries the badge.
    /// </summary>
    private const int REQUESTS = 1;

    public TabRow tabs = null!;
    public Box room = null!;

    public static Page Build(FriendsView view)
    {
        view.tabs = new TabRow(
            (LocKey.ALL_FRIENDS, "Friends"), (LocKey.PENDING_FRIENDS, "Message"), (LocKey.ADD_FRIEND, "Plus"), (LocKey.BLOCKED_USERS, "Block"));
        view.tabs.Tabs[REQUESTS].AddChild(new ChatBadge { alertKey = ChatAlerts.FRIENDS_PENDING });
        return new Page(view) { Children = [view.tabs, view.room = new Box { Place = TabRow.Below }] };
    }
}
